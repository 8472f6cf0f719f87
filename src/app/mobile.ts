const MOBILE = /^(?:0|86|17951)?(?:13\d|14[57]|15[0-35-9]|1[6-9]\d)\d{8}$/

/** Checks a mobile number of the Chinese mainland, with or without a prefix. */
export const isMobile = (text: string) => MOBILE.test(text)
