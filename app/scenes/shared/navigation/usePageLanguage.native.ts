/** The phone's screen reader knows the language of its device. */
export const usePageLanguage = (_navigation: object) => {};
export const tellPageLanguage = () => {};
