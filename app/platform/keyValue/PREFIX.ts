/** Distinguishes the app's values from others in the browser's storage. */
export const PREFIX = "qolvera/";
