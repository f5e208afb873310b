/*
 * Feeds recognized texts to RecognitionChecker and compares its verdicts, without any sound. Two
 * tables hold pairs of spoken and expected text for each language. One test per language turns
 * them into quiz events and judges each pair as a finished answer. The tests after them look at
 * one checker over time: interim results, silence, and alternatives that arrive later. The current
 * language and the mocked lookup of alternative words are shared, so they are set again before
 * they are needed.
 */
import { SpeechRecognitionAnswer } from "@/core/shared/speechAnswers";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import { installDatabase } from "@/database/testing/installDatabase";
import type { WordType } from "@/database/words/WordType";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import { sentence, word } from "@/quiz/testing/records";
import { RecognitionChecker } from "./RecognitionChecker";

const { CORRECT, INCORRECT, UNRECOGNIZED } = SpeechRecognitionAnswer;

/**
 * Replaces the lookup of words with the same meaning. The result [null] offers no alternative,
 * because DefinitionChecker skips null, so a pair in the tables can't be accepted through a
 * synonym by accident.
 */
const findAlternatives = vi.spyOn(DefinitionsFetcher.prototype, "fetchAlternativeWords");
// Set before each test, because one test below makes the lookup return a real word, and that
// result would otherwise stay for the tests after it.
beforeEach(() => findAlternatives.mockResolvedValue([null]));

/**
 * The current language is global. Tests that need another one must set it before they create
 * events and checkers.
 */
const learn = (code: string) =>
  LanguageFactory.setCurrent(LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault());

/** Returns the English name of the language to learn. */
const nameOf = (code: string) =>
  new Intl.DisplayNames("en", { type: "language" }).of(code.slice(0, 2));

/**
 * Both written forms get the same text, so the result doesn't depend on which of them is used.
 */
const written = (text: string) => ({ traditional: text, simplified: text });
const asWord = (text: string) => QuizEventCreator.createWithData(word(1, written(text)), -1);
const asSentence = (text: string) => {
  const words = text.split(" ").map((one) => written(one) as WordType);
  return QuizEventCreator.createWithData(sentence(1, { words }), -1);
};

/**
 * A finished batch must lead to a verdict, right or not. An interim batch leads to one only if the
 * answer is already right.
 */
const finished = (...batch: string[]) => ({ batch, isFinished: true });
const interim = (...batch: string[]) => ({ batch, isFinished: false });

/**
 * Pairs of what the learner says and what is expected. In expected sentences, spaces separate all
 * words and punctuation marks.
 */
interface Said {
  sentences: [said: string, expected: string][];
  words: [said: string, expected: string][];
}

/**
 * Sentences and single words are accepted for different reasons. A finished sentence needs only
 * enough of its words: "tengo dos perros" has three of the four words of "Tengo 2 perros grandes",
 * a share of 0.75. A finished word may be a part of the expected text, as "perro" is of "el
 * perro", or have a few wrong letters: "pero" is one letter away from "perro", and 1 / 4 is 0.25.
 * In Chinese, a part such as "你好" for "你好吗" is enough, but misspellings aren't accepted. Many
 * other pairs say the same number, price, date or time in another way.
 */
const RIGHT: Record<string, Said> = {
  "es-en": {
    sentences: [
      ["tengo dos perros", "Tengo 2 perros grandes ."],
      ["como estas", "¿ Cómo estás ?"],
      ["cuesta mil euros", "Cuesta 1.000 euros ."],
      ["tengo 21 años", "Tengo veintiún años ."],
      ["cuesta 20 €", "Cuesta veinte euros ."],
      ["es la 1", "Es la una ."],
      ["son 200 personas", "Son doscientas personas ."],
      ["cuesta 2,50 €", "Cuesta dos euros con cincuenta ."],
      ["son 2,50 €", "Son dos con cincuenta ."],
      ["son 24,99 €", "Son veinticuatro con noventa y nueve ."],
      ["el 1 de mayo", "¡ El primero de mayo !"],
      ["el 2º", "El segundo ."],
      ["la 1ª vez", "¡ La primera vez !"],
      ["el 1er piso", "El primer piso ."],
      ["son las 2:45", "Son las tres menos cuarto ."],
      ["dos coma cinco", "2,5 ."],
      ["diez para las tres", "2:50 ."],
    ],
    words: [
      ["pero", "perro"],
      ["perro", "el perro"],
      ["21", "veinte y uno"],
    ],
  },
  "en-es": {
    sentences: [
      ["i have 1,000 cats", "I have one thousand cats ."],
      ["its 12:30 now", "It ’s half past twelve ."],
      ["250 dollars", "Two hundred and fifty dollars ."],
      ["$20", "Twenty dollars !"],
      ["$1.50", "A dollar fifty ."],
      ["it costs $2.50", "It costs two dollars and fifty cents ."],
      ["it costs two dollars and fifty cents", "It costs $2.50 ."],
      ["that's $2.50", "That ’s two fifty ."],
      ["that's $24.99", "That ’s twenty-four ninety-nine ."],
      ["that's $120.10", "That ’s a hundred twenty ten ."],
      ["in nineteen ninety-nine", "In 1999 ."],
      ["in 2012", "In twenty twelve ."],
      ["in 1905", "In nineteen oh five ."],
      ["between nineteen hundred and nineteen fifty", "Between 1900 and 1950 ."],
      ["may 3rd", "May third ."],
      ["the 21st of may", "The twenty-first of May ."],
      ["2.5", "Two point five ."],
      ["at 2:45", "At a quarter to three ."],
      ["at ten past two", "At 2:10 ."],
      ["may 3rd a quarter to three", "May 3 , 2:45 ."],
      ["okay", "OK !"],
      ["the 80s", "The eighties ."],
      ["the nineteen eighties", "The 1980s ."],
    ],
    words: [["colour", "color"]],
  },
  "fr-en": {
    sentences: [
      ["l'ete est la", "L’été est là !"],
      ["j'ai 3 soeurs", "J’ai trois soeurs ."],
      ["80 ans", "Quatre-vingts ans !"],
      ["il est 14h30", "Il est quatorze heures trente ."],
      ["il est 2h30", "Il est deux heures et demie ."],
      ["à 1h", "À une heure ."],
      ["ça coûte 2,50 €", "Ça coûte deux euros cinquante ."],
      ["c'est 1 000 €", "C’ est mille euros ."],
      ["le 1er mai", "Le premier mai ."],
      ["en 1999", "En dix-neuf cent quatre-vingt-dix-neuf ."],
      ["la 1ère fois", "La première fois ."],
      ["le deuxième étage", "Le 2e étage ."],
      ["le 2e étage", "Le 2ème étage ."],
      ["à 8h50", "À neuf heures moins dix ."],
      ["à neuf heures moins le quart", "À 8:45 ."],
      ["mon coeur", "Mon cœur !"],
    ],
    words: [["ecole", "école"]],
  },
  "de-en": {
    sentences: [
      ["ich möchte 2 Brötchen", "Ich möchte zwei Brötchen , bitte ."],
      ["ich bin 21", "Ich bin einundzwanzig ."],
      ["1 Stunde", "Eine Stunde !"],
      ["das macht 2,50 €", "Das macht zwei Euro fünfzig ."],
      ["das macht zwei Euro fünfzig", "Das macht 2,50 € ."],
      ["am 3. Mai", "Am dritten Mai ."],
      ["am 21. Mai", "Am einundzwanzigsten Mai ."],
      ["neunzehnhundertneunundneunzig", "1999 !"],
      ["1991", "Neunzehnhunderteinundneunzig !"],
      ["3,14", "Drei Komma eins vier ."],
      ["um 2:30 Uhr", "Um halb drei ."],
      ["die 80er", "Die Achtziger ."],
      ["sehr gross", "Sehr groß !"],
    ],
    words: [["die Tür", "Tür"]],
  },
  "it-en": {
    sentences: [
      ["perche non vieni", "Perché non vieni ?"],
      ["ho 28 anni", "Ho ventotto anni ."],
      ["1 ora", "Un’ ora !"],
      ["costa 2,50 €", "Costa due euro e cinquanta ."],
      ["il 1º maggio", "Il primo maggio ."],
      ["2,5", "Due virgola cinque ."],
      ["la 2ª volta", "La seconda volta ."],
      ["il 28º anniversario", "Il ventottesimo anniversario ."],
      ["alle 2:45", "Alle tre meno un quarto ."],
      ["21 anni", "Ventun anni ."],
    ],
    words: [["citta", "città"]],
  },
  "pt-en": {
    sentences: [
      ["são 10 horas", "São dez horas ."],
      ["são 14 horas", "São quatorze horas ."],
      ["são 14 horas", "São catorze horas ."],
      ["são catorze horas", "São quatorze horas ."],
      ["são 2h30", "São duas e meia ."],
      ["às 22 horas", "Às vinte e duas horas ."],
      ["é 1 hora", "É uma hora ."],
      ["R$ 10", "Dez reais ."],
      ["custa R$ 2,50", "Custa dois reais e cinquenta ."],
      ["1º de maio", "Primeiro de maio ."],
      ["a 2ª vez", "A segunda vez ."],
      ["quinze para as três", "2:45 ."],
      ["2,5", "Dois vírgula cinco ."],
    ],
    words: [["coracao", "coração"]],
  },
  "ru-en": {
    sentences: [
      ["у меня 2 кошки", "У меня две кошки ."],
      ["2000 рублей", "Две тысячи рублей ."],
      ["1 минута", "Одна минута !"],
      ["1 минуту", "Одну минуту !"],
      ["1 рубашку", "Одну рубашку !"],
      ["5 ₽", "Пять рублей ."],
      ["2,50 €", "Два евро пятьдесят ."],
      ["3 мая", "Третьего мая ."],
      ["2-й этаж", "Второй этаж ."],
      ["в третьем доме", "В 3-м доме ."],
      ["2:45", "Без четверти три ."],
      ["в половине третьего", "В 2:30 ."],
      ["2%", "Два процента ."],
      ["2,5 часа", "Два с половиной часа ."],
    ],
    words: [["еще", "ещё"]],
  },
  "zh-en": {
    sentences: [["我想喝咖啡", "我 想 喝 一 杯 咖啡 。"]],
    words: [
      ["10%", "百分之十"],
      ["百分之二点五", "2.5%"],
      ["2:45", "差一刻三点"],
      ["2:50", "差十分三点"],
      ["你好", "你好吗"],
      ["205", "两百零五"],
      ["二百零五", "两百零五"],
      ["2个", "两个"],
      ["¥10", "十块钱"],
    ],
  },
  "ja-en": {
    sentences: [["猫が好きです", "私 は 猫 が 好き です 。"]],
    words: [
      ["2.5", "二点五"],
      ["2:30", "二時半"],
      ["ありがとう。", "ありがとう"],
      ["だめ", "ダメ"],
      ["¥150", "百五十円"],
    ],
  },
  "ko-en": {
    sentences: [["저는 커피를 마셔요", "저는 아침에 커피를 마셔요 ."]],
    words: [
      ["1번째", "첫 번째"],
      ["2:30", "두 시 반"],
      ["2.5", "이 점 오"],
      ["학교", "학교"],
      ["10000원", "만 원"],
      ["12시", "열두 시"],
      ["20살", "스무 살"],
      ["$2.50", "이 달러 오십 센트"],
      ["6월 3일", "유월 삼일"],
      ["5", "다섯"],
    ],
  },
};

/**
 * Many of these pairs are close to right ones and mark where acceptance ends. "tengo perros" has
 * two of the four expected words, a share of 0.5, which is too small, while 0.75 is enough in the
 * table above. Numbers must agree in kind and form: "2º" isn't "dos", and "doscientos" isn't
 * "doscientas". In Korean, the digit "5" is accepted for "다섯", but the word "오" isn't. The text
 * "..." has nothing left once its punctuation is removed, yet it is expected to be incorrect, not
 * unrecognized.
 */
const WRONG: Record<string, Said> = {
  "es-en": {
    sentences: [
      ["la casa es azul", "Tengo 2 perros grandes ."],
      ["tengo perros", "Tengo 2 perros grandes ."],
      ["dónde está el baño", "¿ Cómo te llamas ?"],
      ["son doscientos personas", "Son doscientas personas ."],
      ["cuesta 2,15 €", "Cuesta dos euros con cincuenta ."],
      ["cuesta 2,50 €", "Cuesta dos euros con cincuenta y dos ."],
      ["2º", "¡ Dos !"],
      ["la 2ª", "El segundo ."],
      ["2,15", "2:15 ."],
    ],
    words: [
      ["tengo", "un"],
      ["gatos son lindos", "gato"],
      ["mesa", "perro"],
      ["...", "perro"],
    ],
  },
  "en-es": {
    sentences: [
      ["where is the station", "I have one thousand cats ."],
      ["she reads a book", "It ’s half past twelve ."],
      ["it costs $2.15", "It costs two dollars fifty ."],
      ["$100.50", "A hundred fifty ."],
      ["in nineteen ninety", "In 1999 ."],
      ["in 19.99", "In 1999 ."],
      ["it costs two fifty", "It costs $2.50 ."],
      ["march 3rd", "May third ."],
      ["3 floors", "Third floors ."],
      ["2.5", "Two point oh five ."],
    ],
    words: [["window", "color"]],
  },
  "fr-en": {
    sentences: [
      ["je mange une pomme", "L’été est là !"],
      ["il fait froid", "J’ai trois soeurs ."],
      ["le bus arrive à 9h", "Le train part à quatorze heures trente ."],
      ["un minute", "Une minute !"],
      ["le 2 mai", "Le premier mai ."],
      ["1900", "19 cents ."],
    ],
    words: [["jardin", "école"]],
  },
  "de-en": {
    sentences: [
      ["wo ist der Bahnhof", "Ich möchte zwei Brötchen , bitte ."],
      ["102,50 €", "Zwei Euro fünfzig ."],
      ["103,10 €", "Hundertdreizehn ."],
      ["1500,90", "Fünfzehnhundertneunzig ."],
      ["am 13. Mai", "Am dritten Mai ."],
      ["3:10", "Dreizehn ."],
      ["in Massen", "In Maßen ."],
    ],
    words: [
      ["Fenster", "Tür"],
      ["nein", "einen"],
    ],
  },
  "it-en": {
    sentences: [["il treno parte domani", "Perché non vieni ?"]],
    words: [
      ["albero", "città"],
      ["nono", "una"],
    ],
  },
  "pt-en": {
    sentences: [
      ["o gato dorme", "São dez horas ."],
      ["são duzentos pessoas", "São duzentas pessoas ."],
      ["R$ 20,05", "Vinte e cinco ."],
      ["o ônibus chega às 9h", "O trem parte às catorze e trinta ."],
      ["20h05", "Vinte e cinco ."],
    ],
    words: [["janela", "coração"]],
  },
  "ru-en": {
    sentences: [
      ["где вокзал", "У меня две кошки ."],
      ["один минута", "Одна минута !"],
      ["2 минуты", "Одну минуту !"],
      ["10-й", "Десяти ."],
    ],
    words: [["окно", "ещё"]],
  },
  "zh-en": {
    sentences: [["今天天气很好", "我 想 喝 一 杯 咖啡 。"]],
    words: [
      ["3.14", "三点十四"],
      ["。", "你好吗"],
      ["二", "两"],
    ],
  },
  "ja-en": {
    sentences: [["駅はどこにありますか", "私 は 猫 が 好き です 。"]],
    words: [["さようなら", "ありがとう"]],
  },
  "ko-en": {
    sentences: [["내일 비가 올 거예요", "저는 아침에 커피를 마셔요 ."]],
    words: [
      ["?", "학교"],
      ["오", "다섯"],
    ],
  },
};

// Both tables go through the same steps and differ only in the verdict that all their pairs must
// get.
describe.each([
  ["right", "accepted", RIGHT, CORRECT],
  ["wrong", "rejected", WRONG, INCORRECT],
])("%s spoken answers", (_name, result, table, verdict) => {
  // The name is only for the title of the test. The code is still needed to switch the language.
  const rows = Object.entries(table).map(([code, said]) => [nameOf(code), code, said] as const);
  test.each(rows)(`in %s are ${result}`, (_language, code, { sentences, words }) => {
    // Switched inside the test, because the code around it runs for all languages before the first
    // test starts.
    learn(code);
    // The event is made from the expected text alone. What the learner said goes only into the
    // batch.
    const pairs = [
      ...sentences.map(([said, expected]) => ({ said, expected, event: asSentence(expected) })),
      ...words.map(([said, expected]) => ({ said, expected, event: asWord(expected) })),
    ];
    // Each pair needs a new checker, because a checker that has given its verdict doesn't answer
    // again.
    const judged = pairs.map(({ said, expected, event }) => {
      const answer = new RecognitionChecker(event).checkBatch(finished(said));
      // The verdict is joined with its pair, so a failure shows which pairs were misjudged, and
      // one wrong pair doesn't hide the rest. If the checker returns nothing, the text ends in
      // "undefined" and the comparison fails.
      return `${said} | ${expected} | ${answer?.type}`;
    });
    expect(judged).toEqual(pairs.map(({ said, expected }) => `${said} | ${expected} | ${verdict}`));
  });
});

describe("a spoken answer", () => {
  beforeEach(() => learn("es-en"));

  test("is accepted as soon as the whole sentence is recognized", () => {
    const checker = new RecognitionChecker(asSentence("Tengo 2 perros grandes ."));
    // The order matters, because all batches go to the same checker. The blank text gives no
    // verdict. The second text has three of four words, which would be enough at the end, but not
    // while the learner may still be speaking. In the third batch, the less likely text is the
    // right one. The last batch comes after the verdict, so it is ignored, although it is wrong.
    const verdicts = [
      interim(" "),
      interim("tengo dos perros"),
      interim("tengo dos peros grandes", "Tengo dos perros grandes"),
      finished("algo más"),
    ].map((batch) => checker.checkBatch(batch));
    // The text is the expected sentence with its own spelling and punctuation, "2" instead of
    // "dos", not the text that was heard.
    const right = { type: CORRECT, text: "Tengo 2 perros grandes." };
    expect(verdicts).toEqual([undefined, undefined, right, undefined]);
  });

  // A price can be read in several ways. If each of the 26 prices had just two readings and all
  // combinations were compared, there would be 2 to the power of 26, or 67,108,864, sentences.
  test("is checked quickly even if the sentence has many prices", () => {
    const prices = "5 € , ".repeat(26);
    const checker = new RecognitionChecker(asSentence(`${prices}y un café .`));
    // Only the last word differs, so the comparison has to get through all the prices before it
    // fails. There is no verdict, because an interim text must match the whole sentence.
    expect(checker.checkBatch(interim(`${prices}y un té`))).toBeUndefined();
  });

  // The learner sees what was heard if the answer is wrong, so an empty first text must not be
  // chosen. Here "mesa" is returned, the more likely of the two texts that are left.
  test("that is wrong is returned with the first recognized text that isn't empty", () => {
    const checker = new RecognitionChecker(asWord("perro"));
    expect(checker.checkBatch(finished("", "mesa", "silla"))).toEqual({
      type: INCORRECT,
      text: "mesa",
    });
  });

  // A space counts as silence. This differs from "..." in the table of wrong answers, which is a
  // text and is therefore judged.
  test("is unrecognized, not wrong, if the learner said nothing", () => {
    const checker = new RecognitionChecker(asWord("perro"));
    expect(checker.checkBatch(finished(" "))).toEqual({ type: UNRECOGNIZED, text: "" });
  });

  // The mocked lookup offers nothing here, so the match has to come from somewhere else than a
  // word with the same meaning. The two characters are different and Chinese allows no
  // misspellings.
  test("is accepted if it sounds the same as the right word", async () => {
    await installDatabase("zh-en");
    const she = word(1, { ...written("她"), pinyin: "tā" });
    const checker = new RecognitionChecker(QuizEventCreator.createWithData(she, -1));
    // The words that sound the same may arrive after the checker was created, so the check is
    // repeated until it succeeds. The batch has to be interim: a finished one would be judged
    // wrong on the first try, and the checker wouldn't answer again.
    await vi.waitFor(() => expect(checker.checkBatch(interim("它"))?.type).toBe(CORRECT));
  });

  test("is accepted if it means the same as the right word", async () => {
    // Has to come before the checker is created, so that the checker can't get the default result
    // without alternatives.
    findAlternatives.mockResolvedValue(["ordenador"]);
    const checker = new RecognitionChecker(asWord("computadora"));
    // Repeated for the same reason as above, because the mocked result is a promise and isn't
    // there at once.
    await vi.waitFor(() => expect(checker.checkBatch(interim("ordenador"))?.type).toBe(CORRECT));
  });
});
