/*
 * Runs the sample sentences and words of a language pair through `RecognitionChecker`, as if a
 * learner had said them completely, partly or with a wrong ending. Captions and definitions become
 * quiz events, and `judge` tells whether a recognized text counts as correct for one. Failed
 * checks are collected rather than thrown, so a single run lists them for the whole pair.
 */
import { SpeechRecognitionAnswer } from "@/core/shared/speechAnswers";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import type { WordType } from "@/database/words/WordType";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { sentence, word } from "@/quiz/testing/records";
import { loadPair } from "../../../../standin/content/load";
import type { Caption, Definition } from "../../../../standin/content/types";
import { RecognitionChecker } from "./RecognitionChecker";

const { CORRECT } = SpeechRecognitionAnswer;

/** With fewer different words, a single wrong word can make the whole sentence wrong. */
const ENOUGH_WORDS = 4;
/**
 * Takes the place of the last part of a sentence. It must not be a real ending of a sample, or the
 * check would prove nothing.
 */
const MISHEARD = "xyz";

/** Writes the text as a recognizer does, without capitals and punctuation. */
const heard = (text: string) =>
  text
    .toLowerCase()
    .replace(/[^\p{L}\p{M}\p{N}'-]+/gu, " ")
    .trim();

/**
 * The cast turns off type checking for the words, so the compiler won't notice if caption fields
 * no longer fit `WordType`.
 */
const asSentence = ({ words }: Caption) =>
  QuizEventCreator.createWithData(
    sentence(1, {
      words: words.map(
        (one) => ({ ...one, noSpace: Number(one.removeSpace) }) as never as WordType,
      ),
    }),
    -1,
  );

const asWord = ({ simplified, traditional, pinyin }: Definition) =>
  QuizEventCreator.createWithData(word(1, { simplified, traditional, pinyin }), -1);

/**
 * Each call gets a new checker, so no earlier batch can affect the result. No result at all counts
 * as not correct.
 */
const judge = (event: QuizEventType, text: string, isFinished: boolean) =>
  new RecognitionChecker(event).checkBatch({ batch: [text], isFinished })?.type === CORRECT;

beforeEach(() => {
  vi.spyOn(DefinitionsFetcher.prototype, "fetchAlternativeWords").mockResolvedValue([null]);
});

test.each<[language: string, code: string, script?: string]>([
  ["Spanish", "es-en"],
  ["English", "en-es"],
  ["French", "fr-en"],
  ["Italian", "it-en"],
  ["Portuguese", "pt-en"],
  ["German", "de-en"],
  ["Russian", "ru-en"],
  ["Korean", "ko-en"],
  ["Japanese", "ja-en"],
  ["Chinese (simplified)", "zh-en", "simplified"],
  ["Chinese (traditional)", "zh-en", "traditional"],
])(
  "while the learner is speaking, sample sentences and words in %s are only accepted when they are complete",
  (_language, code, script) => {
    // Language and script are shared settings, so each case sets both, which also turns
    // traditional characters off again.
    LanguageFactory.setCurrent(LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault());
    SettingsFactory.displaySettings().setIsUseTraditional(script === "traditional");
    const { contents, definitions } = loadPair(code);
    // Chinese and Japanese are split into characters, the others at spaces. A "word" below is
    // therefore a single character in these two.
    const blank = /zh|ja/.test(code) ? "" : " ";
    const faults: string[] = [];
    const expectFor = (text: string, happens: Record<string, boolean>) => {
      for (const [fault, isRight] of Object.entries(happens))
        if (!isRight) faults.push(`${text} | ${fault}`);
    };

    for (const caption of contents.flatMap(({ captions }) => captions)) {
      const event = asSentence(caption);
      const said = heard(caption.text);
      const parts = said.split(blank);
      const beginning = parts.slice(0, -1).join(blank);
      const isLong = new Set(parts).size >= ENOUGH_WORDS;
      expectFor(caption.text, {
        "right at last": judge(event, said, true),
        "right at once": judge(event, said, false),
        "one word misheard": !isLong || judge(event, `${beginning} ${MISHEARD}`, true),
        "not before the end": !beginning || !judge(event, beginning, false),
      });
    }
    for (const definition of definitions) {
      const event = asWord(definition);
      const said = heard(definition.simplified);
      // Three parts "a b c" give "", "a" and "a b", never the full text. The empty one is skipped
      // below.
      const beginnings = said
        .split(blank)
        .map((_part, count, all) => all.slice(0, count).join(blank));
      expectFor(definition.simplified, {
        "right at once": judge(event, said, false),
        "not before the end": !beginnings.some((part) => part && judge(event, part, false)),
      });
    }
    expect(faults).toEqual([]);
  },
);
