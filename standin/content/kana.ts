/**
 * Builds a table of syllables by pairing this list with ROMAJI by position. Both must keep the
 * same order and length, and ids follow the position, so inserting a syllable shifts all later
 * ids.
 */
const HIRAGANA = [
  ..."あいうえおかきくけこさしすせそたちつてとなにぬねのはひふへほまみむめもやゆよらりるれろわをん",
  ..."がぎぐげござじずぜぞだぢづでどばびぶべぼぱぴぷぺぽ",
  ...[
    "きゃ",
    "きゅ",
    "きょ",
    "しゃ",
    "しゅ",
    "しょ",
    "ちゃ",
    "ちゅ",
    "ちょ",
    "にゃ",
    "にゅ",
    "にょ",
  ],
  ...[
    "ひゃ",
    "ひゅ",
    "ひょ",
    "みゃ",
    "みゅ",
    "みょ",
    "りゃ",
    "りゅ",
    "りょ",
    "ぎゃ",
    "ぎゅ",
    "ぎょ",
  ],
  ...["じゃ", "じゅ", "じょ", "びゃ", "びゅ", "びょ", "ぴゃ", "ぴゅ", "ぴょ"],
];
/**
 * The 72nd entry, "kya", belongs to "きゃ", which gets id 72. Spellings repeat, as "ji" stands for
 * both "じ" and "ぢ", so they can't serve as keys.
 */
const ROMAJI = `a i u e o ka ki ku ke ko sa shi su se so ta chi tsu te to na ni nu ne no
  ha hi fu he ho ma mi mu me mo ya yu yo ra ri ru re ro wa wo n
  ga gi gu ge go za ji zu ze zo da ji zu de do ba bi bu be bo pa pi pu pe po
  kya kyu kyo sha shu sho cha chu cho nya nyu nyo
  hya hyu hyo mya myu myo rya ryu ryo gya gyu gyo
  ja ju jo bya byu byo pya pyu pyo`.split(/\s+/);

/** In Unicode, each katakana character comes 96 places after its hiragana. */
const toKatakana = (text: string) =>
  text.replace(/./gu, (kana) => String.fromCharCode(kana.charCodeAt(0) + 96));

/** Every syllable in hiragana, katakana and Latin letters. */
export const KANA = HIRAGANA.map((hiragana, index) => ({
  id: index + 1,
  hiragana,
  katakana: toKatakana(hiragana),
  romaji: ROMAJI[index] ?? "",
}));
