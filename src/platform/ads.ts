import { service } from './service'

export interface AdsPlugin {
  load: (ad: { placement: string }) => Promise<void>
  play: (ad: { placement: string }) => Promise<{ isEnded: boolean }>
}

const ads = service<AdsPlugin>('Ads')

/** Resolves when a video is ready to be played. */
export const loadRewardedVideo = (placement: string) => ads.load({ placement })
/** Whether the person watched to the end. */
export const playRewardedVideo = async (placement: string) => (await ads.play({ placement })).isEnded
