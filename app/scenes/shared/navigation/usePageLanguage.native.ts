/** Not needed on phones: their screen readers know the language of the device. */
export const usePageLanguage = (_navigation: object) => {};
export const tellPageLanguage = () => {};
