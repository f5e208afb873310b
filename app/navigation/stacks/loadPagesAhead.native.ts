/** Does nothing: on phones, the code of all pages is part of the app. */
export const loadPagesAhead = async () => {};
