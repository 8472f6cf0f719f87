import { Geolocation } from '@capacitor/geolocation'

/** What the plugin's failure says when it isn't a matter of permission. */
const SERVICE_OFF = 'OS-PLUG-GLOC-0007'

/** In GCJ-02, the coordinates of Chinese maps; devices report WGS-84, a few hundred metres off. */
export async function readPosition() {
  const [{ coords }, { default: gcoord }] = await Promise.all([
    Geolocation.getCurrentPosition({ enableHighAccuracy: true, timeout: 15_000, maximumAge: 60_000 }),
    import('gcoord'),
  ])
  const [log, lat] = gcoord.transform([coords.longitude, coords.latitude], gcoord.WGS84, gcoord.GCJ02)
  return { log, lat }
}

/** Whether the phone's location service is on at all; a browser doesn't tell, and counts as on. */
export const isLocationOn = () => Geolocation.checkPermissions().then(() => true, ({ code }) => code !== SERVICE_OFF)
