/** The user's position in the format of the community requests. */
export function here() {
  const { lat: latitude, log: longitude } = $store.sysConfig.getCurrentPosition
  return { latitude, longitude }
}
