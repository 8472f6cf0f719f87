/*
 * Checks with mocked browser calls how `askMicrophone` turns the outcome of a recording request
 * into a permission state, and when `recorderOptions` names a format.
 */
import { Capacitor } from '@capacitor/core'
import { expect, it, vi } from 'vitest'
import { askMicrophone, recorderOptions } from './audio'

it('uses the microphone in a packed app without the permissions plugin', async () => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  const microphone = vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockResolvedValue(new MediaStream())
  expect(await askMicrophone()).toBe('granted')
  microphone.mockRejectedValue(new DOMException('', 'NotAllowedError'))
  expect(await askMicrophone()).toBe('denied')
  // Only `NotAllowedError` counts as a refusal. Without a microphone the question stays open.
  microphone.mockRejectedValue(new DOMException('', 'NotFoundError'))
  expect(await askMicrophone()).toBe('prompt')
})

it('records AAC if the browser supports it', () => {
  const isSupported = vi.spyOn(MediaRecorder, 'isTypeSupported').mockImplementation(type => type.startsWith('audio/mp4'))
  expect(recorderOptions().mimeType).toMatch(/^audio\/mp4/)
  // Empty options leave the format to the browser.
  isSupported.mockReturnValue(false)
  expect(recorderOptions()).toEqual({})
})
