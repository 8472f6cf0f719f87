import type { PermissionKind } from '@/platform/permissions'
import { isLocationOn } from '@/platform/location'
import { checkPermission, openAppSettings } from '@/platform/permissions'

/** Whether the app holds the permission; never asks for it and never rejects. */
export const $checkAppPermission = (kind: PermissionKind) => checkPermission(kind).then(state => state === 'granted', () => false)
export const $openAppPermissionSetting = () => openAppSettings()
export const $checkSystemEnableLocation = () => isLocationOn()
