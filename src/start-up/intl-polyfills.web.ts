/** Every browser that runs the app has what the phone's engine lacks. */
export const loadIntlPolyfills = () => {};
