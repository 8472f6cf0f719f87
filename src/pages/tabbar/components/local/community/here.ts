/** Where the person is, as the communities' server asks for it. */
export function here() {
  const { lat: latitude, log: longitude } = $store.sysConfig.getCurrentPosition
  return { latitude, longitude }
}
