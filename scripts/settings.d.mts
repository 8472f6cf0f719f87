/**
 * Types for settings.mjs: both exports are plain lists of setting names.
 */
export const SETTINGS: string[]
export const ADDRESSES: string[]
