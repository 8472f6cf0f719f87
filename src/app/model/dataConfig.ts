/** Append this to a video's address to get its picture after one second. */
export const $videoPoster = () => '?x-oss-process=video/snapshot,t_1000,m_fast'

/** Returns the picture of an entry in a media list (JSON text), or blank text. */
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
