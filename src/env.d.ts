/** True if the app runs with the sandbox server. In a build for users it is false, and the bundler removes the code that depends on it. */
declare const __SANDBOX__: boolean
