import { registerService } from './registerService'

/** What to share, and whether to one chat or to everybody who follows the person. */
export interface ChatShare {
  scene: 'WXSceneSession' | 'WXSceneTimeline'
  /** 0 a link card, 2 a picture, 5 a mini-program card. */
  type: number
  title?: string
  summary?: string
  href?: string
  imageUrl?: string
  mediaUrl?: string
  miniProgram?: { id: string, type: number, path: string, webUrl?: string }
}

export interface ChatAppPlugin {
  isInstalled: () => Promise<{ installed: boolean }>
  signIn: () => Promise<{ code: string }>
  share: (what: ChatShare) => Promise<unknown>
}

const chatApp = registerService<ChatAppPlugin>('ChatApp')

export const isChatAppInstalled = () => chatApp.isInstalled().then(({ installed }) => installed, () => false)
/** A code that the server exchanges for the person's account there. */
export const chatSignInCode = async () => (await chatApp.signIn()).code
export const shareToChat = (what: ChatShare) => chatApp.share(what)
