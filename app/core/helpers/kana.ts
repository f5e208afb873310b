/**
 * Converts between hiragana and katakana by shifting character codes by 96, the distance between
 * "ぁ" and "ァ". Other characters, such as "ー", stay unchanged.
 */
const HIRAGANA = /[ぁ-ゖ]/g;
const KATAKANA = /[ァ-ヶ]/g;
const DISTANCE = "ァ".charCodeAt(0) - "ぁ".charCodeAt(0);

const moved = (text: string, letters: RegExp, distance: number) =>
  text.replace(letters, (letter) => String.fromCharCode(letter.charCodeAt(0) + distance));

export const toHiragana = (text: string): string => moved(text, KATAKANA, -DISTANCE);
export const toKatakana = (text: string): string => moved(text, HIRAGANA, DISTANCE);
