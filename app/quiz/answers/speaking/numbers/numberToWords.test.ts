/*
 * Checks `numberToWords` against sample numbers from the branches of its rules, such as zero, a
 * bare hundred, the French seventies and a thousand without "one". The expected texts follow those
 * rules rather than grammar, so "ciento veinte y uno" is right here. Spanish 2500000 is just "un
 * millón", because one fixed text stands for a million and more, while Italian puts 2 millions and
 * the rest 500000 together.
 */
import { numberToWords } from "./numberToWords";

test.each<[name: string, language: string, Record<number, string>]>([
  [
    "Spanish",
    "es",
    {
      0: "cero",
      100: "cien",
      121: "ciento veinte y uno",
      1000: "mil",
      2021: "dos mil veinte y uno",
      999999: "novecientos noventa y nueve mil novecientos noventa y nueve",
      2500000: "un millón",
    },
  ],
  ["Portuguese", "pt", { 16: "dezesseis", 21: "vinte e um", 101: "cento um", 2000: "dois mil" }],
  [
    "French",
    "fr",
    {
      61: "soixante et un",
      70: "soixante dix",
      77: "soixante dix-sept",
      81: "quatre-vingt un",
      91: "quatre-vingt onze",
      250: "deux cent et cinquante",
      1021: "mille vingt et un",
    },
  ],
  ["German", "de", { 30: "dreißig", 101: "hundert eins", 2021: "zweitausend einsundzwanzig" }],
  ["English", "en", { 21: "twenty one", 115: "one hundred fifteen", 1001: "one thousand one" }],
  ["Russian", "ru", { 1000: "тысяча", 3000: "три тысячи", 22000: "двадцать два тысяч" }],
  [
    "Italian",
    "it",
    { 123: "cento venti tre", 1000: "uno mila", 2500000: "due milioni cinquecento mila" },
  ],
  ["Chinese", "zh", { 0: "零", 12: "十二", 350: "三百五十", 20004: "二万四" }],
  ["Korean", "ko", { 0: "영", 27: "이십칠", 300000000: "삼억" }],
])("numbers are written as words in %s", (_name, language, expected) => {
  // Object keys are strings, so they become numbers again before the call.
  const numbers = Object.keys(expected).map(Number);
  expect(Object.fromEntries(numbers.map((n) => [n, numberToWords(n, language)]))).toEqual(expected);
});
