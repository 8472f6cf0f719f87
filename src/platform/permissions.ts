import { registerPlugin } from '@capacitor/core'
import { deviceFacts, isAndroid, isPhoneApp } from './device'
import { toast } from './feedback'

export type PermissionKind = 'location' | 'camera' | 'photo' | 'record' | 'phone'
/** After "denied", the user can only allow it in the system's settings. */
type PermissionState = 'granted' | 'denied' | 'prompt'

interface PermissionsPlugin {
  check: (permission: { name: string }) => Promise<{ state: PermissionState }>
  openSettings: () => Promise<void>
}

const permissions = registerPlugin<PermissionsPlugin>('Permissions')

const ANDROID: Record<PermissionKind, string> = {
  location: 'android.permission.ACCESS_FINE_LOCATION',
  camera: 'android.permission.CAMERA',
  photo: 'android.permission.WRITE_EXTERNAL_STORAGE',
  record: 'android.permission.RECORD_AUDIO',
  phone: 'android.permission.CALL_PHONE',
}
/** Permissions that have another name in some versions of Android. */
const ANDROID_VERSIONS: Record<string, Partial<typeof ANDROID>> = {
  14: { photo: 'android.permission.READ_MEDIA_VISUAL_USER_SELECTED' },
}
const IOS: typeof ANDROID = { location: 'location', camera: 'camera', photo: 'photoLibrary', record: 'record', phone: 'contact' }
/** A browser's file chooser and dialler need no permission. */
const BROWSER: Partial<typeof ANDROID> = { location: 'geolocation', camera: 'camera', record: 'microphone' }

const androidPermission = (kind: PermissionKind, version: string) => ANDROID_VERSIONS[version]?.[kind] ?? ANDROID[kind]

/** Reads the state without asking the user. */
export async function checkPermission(kind: PermissionKind): Promise<PermissionState> {
  if (isPhoneApp()) {
    const version = deviceFacts().system.split(' ')[1]
    return (await permissions.check({ name: isAndroid() ? androidPermission(kind, version) : IOS[kind] })).state
  }
  const name = BROWSER[kind]
  return name ? (await navigator.permissions.query({ name: name as PermissionName })).state : 'granted'
}

/** Opens the app's page in the system's settings. */
export function openAppSettings() {
  if (isPhoneApp())
    void permissions.openSettings().catch(() => toast('请在手机的系统设置中开启权限'))
  else
    toast('请在浏览器的网站设置中开启权限')
}
