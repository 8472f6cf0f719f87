import { registerService } from './registerService'

export interface ChatShare {
  /** To one chat or to all friends. */
  scene: 'WXSceneSession' | 'WXSceneTimeline'
  /** 0: link card, 2: picture, 5: mini-program card. */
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
  share: (content: ChatShare) => Promise<unknown>
}

const chatApp = registerService<ChatAppPlugin>('ChatApp')

export const isChatAppInstalled = () => chatApp.isInstalled().then(({ installed }) => installed, () => false)
/** The server exchanges this code for the user's account in the chat app. */
export const chatSignInCode = async () => (await chatApp.signIn()).code
export const shareToChat = (content: ChatShare) => chatApp.share(content)
