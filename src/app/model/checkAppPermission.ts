import type { PermissionKind } from '@/platform/permissions'
import { isLocationOn } from '@/platform/location'
import { checkPermission, openAppSettings } from '@/platform/permissions'

/** Returns true if the app has the permission. It never asks the user. */
export const $checkAppPermission = (kind: PermissionKind) => checkPermission(kind).then(state => state === 'granted', () => false)
export const $openAppPermissionSetting = () => openAppSettings()
export const $checkSystemEnableLocation = () => isLocationOn()
