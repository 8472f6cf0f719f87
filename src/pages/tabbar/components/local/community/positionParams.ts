/** The user's position in the format of the community requests. */
export function positionParams() {
  const { lat: latitude, log: longitude } = $store.sysConfig.getCurrentPosition
  return { latitude, longitude }
}
