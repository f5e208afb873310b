/**
 * Marks a text that stands in a table and goes through `_` only when it is shown, so that the
 * dictionaries' check finds it: `{ title: uiText("Play") }`, later `_(button.title)`.
 */
export const uiText = (text: string): string => text;
