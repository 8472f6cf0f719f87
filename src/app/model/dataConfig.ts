/** Appended to a film's address, it gives the address of its picture after one second. */
export const $videoPoster = () => '?x-oss-process=video/snapshot,t_1000,m_fast'

/** The picture of an entry of a media list, which travels as JSON text; blank where there is none. */
export function $listMainImg(json?: string | null, index = 0): string {
  try {
    const { type, url } = JSON.parse(json!)[index]
    return url && `${type}`.includes('video') ? url + $videoPoster() : url ?? ''
  }
  catch {
    return ''
  }
}

export const $communityRole = (role: number | string) => ['', '社区服务商', '社区服务管家', '社区人员'][Number(role)] ?? ''
