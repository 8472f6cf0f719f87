/** In front of the sandbox server. False in a build for users, where the bundler then drops what depends on it. */
declare const __SANDBOX__: boolean
