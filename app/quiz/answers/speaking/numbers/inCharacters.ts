/** Chinese, Japanese and Korean numbers are read in groups of four digits, from the right. */
const GROUP = 10_000;

const CHINESE = {
  digits: "零一二三四五六七八九",
  places: ["", "十", "百", "千"],
  groups: ["", "万", "亿"],
};
const KOREAN = {
  digits: "영일이삼사오육칠팔구",
  places: ["", "십", "백", "천"],
  groups: ["", "만", "억"],
};

const TABLES: Record<string, typeof CHINESE> = { zh: CHINESE, ja: CHINESE, ko: KOREAN };

/**
 * Returns the words for one digit, such as "three hundred". Leaves out the "one" of "one hundred",
 * which `unifyNumbers` also removes from Chinese texts.
 */
function digitWord({ digits, places }: typeof CHINESE, digit: number, place: number): string {
  if (digit === 0) return "";
  return (digit === 1 && place > 0 ? "" : digits.charAt(digit)) + places[place];
}

function groupWords(table: typeof CHINESE, group: number): string {
  const digits = [...String(group)].map(Number);
  return digits.map((digit, at) => digitWord(table, digit, digits.length - 1 - at)).join("");
}

function words(table: typeof CHINESE, number: number): string {
  let result = "";
  let rest = number;
  for (const name of table.groups) {
    const group = rest % GROUP;
    if (group > 0) result = groupWords(table, group) + name + result;
    rest = Math.floor(rest / GROUP);
  }
  return result || table.digits.charAt(0);
}

/**
 * Returns a function that writes Chinese, Japanese or Korean numbers. Undefined for other
 * languages.
 */
export function inCharacters(language: string): ((number: number) => string) | undefined {
  const table = TABLES[language];
  return table && ((number) => words(table, number));
}
