/**
 * Translates grammatical terms by looking up the row of the English name and then the column of
 * the locale. The position in this list is the column number, so a new locale needs a translation
 * at the same place in each row.
 */
const LOCALES = ["es", "it", "ja", "ko", "pt", "ru", "zh"];

/**
 * The grammatical terms that English words need, translated in the order of LOCALES. All other
 * languages are taught in English, so their terms aren't translated.
 */
const TABLE = `
noun: sustantivo, sostantivo, 名詞, 명사, substantivo, существительное, 名词
verb: verbo, verbo, 動詞, 동사, verbo, глагол, 动词
adjective: adjetivo, aggettivo, 形容詞, 형용사, adjetivo, прилагательное, 形容词
adverb: adverbio, avverbio, 副詞, 부사, advérbio, наречие, 副词
phrase: expresión, espressione, フレーズ, 표현, expressão, выражение, 短语
interjection: interjección, interiezione, 感動詞, 감탄사, interjeição, междометие, 叹词
number: número, numero, 数詞, 수사, número, числительное, 数词
pronoun: pronombre, pronome, 代名詞, 대명사, pronome, местоимение, 代词
article: artículo, articolo, 冠詞, 관사, artigo, артикль, 冠词
preposition: preposición, preposizione, 前置詞, 전치사, preposição, предлог, 介词
conjunction: conjunción, congiunzione, 接続詞, 접속사, conjunção, союз, 连词
particle: partícula, particella, 助詞, 조사, partícula, частица, 助词
determiner: determinante, determinante, 限定詞, 한정사, determinante, определитель, 限定词
proper name: nombre propio, nome proprio, 固有名詞, 고유 명사, nome próprio, имя собственное, 专有名词
auxiliary verb: verbo auxiliar, verbo ausiliare, 助動詞, 조동사, verbo auxiliar, вспомогательный глагол, 助动词
singular: singular, singolare, 単数, 단수, singular, единственное число, 单数
plural: plural, plurale, 複数, 복수, plural, множественное число, 复数
present: presente, presente, 現在形, 현재형, presente, настоящее время, 现在时
past: pasado, passato, 過去形, 과거형, passado, прошедшее время, 过去时
conditional: condicional, condizionale, 条件法, 조건법, condicional, условное наклонение, 条件式
participle: participio, participio, 分詞, 분사, particípio, причастие, 分词
1st person: 1.ª persona, 1ª persona, 一人称, 1인칭, 1ª pessoa, 1-е лицо, 第一人称
2nd person: 2.ª persona, 2ª persona, 二人称, 2인칭, 2ª pessoa, 2-е лицо, 第二人称
3rd person: 3.ª persona, 3ª persona, 三人称, 3인칭, 3ª pessoa, 3-е лицо, 第三人称
`;

/**
 * Trimming removes the line breaks at both ends of the table, which would otherwise add rows with
 * an empty name.
 */
const TRANSLATIONS = new Map(
  TABLE.trim()
    .split("\n")
    .map((line): [string, string[]] => {
      // The row "noun: sustantivo, sostantivo, 名詞, …" becomes the key "noun" with seven
      // translations. "ja" is at index 2, so it gets "名詞". A translation can't contain a comma
      // followed by a space, because that would move the later languages one column along.
      const [name = "", translations = ""] = line.split(": ");
      return [name, translations.split(", ")];
    }),
);

/** Translates a name from `LINGUISTIC_NAMES`; undefined if it has no translation. */
export const translateName = (name: string, locale: string): string | undefined =>
  TRANSLATIONS.get(name)?.[LOCALES.indexOf(locale)];
