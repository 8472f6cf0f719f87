import { registerPlugin } from '@capacitor/core'
import { isPhoneApp } from './device'
import { readFile } from './files'

interface AlbumPlugin {
  save: (picture: { data: string }) => Promise<void>
}

const album = registerPlugin<AlbumPlugin>('Album')

/** Saves a data URL as a picture in the phone's album. A browser downloads it instead. */
export async function saveToAlbum(picture: string, name: string) {
  if (isPhoneApp())
    return album.save({ data: picture })
  const address = URL.createObjectURL(await readFile(picture))
  Object.assign(document.createElement('a'), { href: address, download: name }).click()
  setTimeout(URL.revokeObjectURL, 60_000, address)
}
