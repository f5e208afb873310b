/**
 * Marks a text in a constant that is only translated when it is shown, so that `tools/texts.ts`
 * finds it: `{ title: uiText("Play") }`, later `_(button.title)`.
 */
export const uiText = (text: string): string => text;
