import { Geolocation } from '@capacitor/geolocation'

/** The plugin's error code when the location service is off. */
const SERVICE_OFF = 'OS-PLUG-GLOC-0007'

/** Returns GCJ-02 coordinates, which Chinese maps use. Devices report WGS-84, which is a few hundred metres off. */
export async function readPosition() {
  const [{ coords }, { default: gcoord }] = await Promise.all([
    Geolocation.getCurrentPosition({ enableHighAccuracy: true, timeout: 15_000, maximumAge: 60_000 }),
    import('gcoord'),
  ])
  const [log, lat] = gcoord.transform([coords.longitude, coords.latitude], gcoord.WGS84, gcoord.GCJ02)
  return { log, lat }
}

/** Browsers don't report whether the location service is on, so it counts as on. */
export const isLocationOn = () => Geolocation.checkPermissions().then(() => true, ({ code }) => code !== SERVICE_OFF)
