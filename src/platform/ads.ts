import { registerService } from './registerService'

/** `link` is the web page that a tap opens. */
export interface Banner { picture: string, link: string }

export interface AdsPlugin {
  banner: (ad: { placement: string }) => Promise<Banner>
  load: (ad: { placement: string }) => Promise<void>
  play: (ad: { placement: string }) => Promise<{ isEnded: boolean }>
}

const ads = registerService<AdsPlugin>('Ads')

export const loadBanner = (placement: string) => ads.banner({ placement })
/** Resolves when the video can be played. */
export const loadRewardedVideo = (placement: string) => ads.load({ placement })
/** Returns whether the user watched the whole video. */
export const playRewardedVideo = async (placement: string) => (await ads.play({ placement })).isEnded
