import { type Dictionary, type Entry, readDictionary, readMeanings } from "./dictionary";
import { alternativeId, definitionId, speechId } from "./ids";
import { isOpen, plainText, splitSentence, spokenText, toWord } from "./sentence";
import type { Report, SourceSentence } from "./source";
import { type Durations, readDurations } from "./timing";
import type { Content, Definition, Sentence, Speech, Voice } from "./types";

const EXAMPLES_EACH = 3;

/** The data that all steps use while the content of one language pair is built. */
export interface PairBuilder {
  learnt: string;
  locale: string;
  report: Report;
  /** The meanings in the learner's language; null if that is English. */
  meanings: Map<string, string> | null;
  dictionary: Dictionary;
  durations: Durations;
  speeches: Map<number, Speech>;
  /** The definitions by the `key` of their dictionary entry. */
  definitions: Map<string, Definition>;
  /** Words that aren't in the dictionary, stored so that each of them is only reported once. */
  missing: Set<string>;
}

export function createPairBuilder(learnt: string, locale: string, report: Report): PairBuilder {
  const meanings = locale === "en" ? null : readMeanings(learnt, locale);
  return {
    learnt,
    locale,
    report,
    meanings,
    dictionary: readDictionary(learnt, meanings, report),
    durations: readDurations(learnt),
    speeches: new Map(),
    definitions: new Map(),
    missing: new Set(),
  };
}

function record({ learnt, speeches }: PairBuilder, text: string, voice: Voice): number {
  const id = speechId(learnt, voice, text);
  speeches.set(id, { id, text, voice });
  return id;
}

/** Returns the definition of an entry, and creates it on first use: unused entries get none. */
function defineEntry(builder: PairBuilder, entry: Entry): Definition {
  const known = builder.definitions.get(entry.key);
  if (known) return known;
  if (!entry.meaning) {
    const place = builder.locale === "en" ? "after ' = '" : `in meanings.${builder.locale}.txt`;
    builder.report(entry, `"${entry.key}" needs a meaning ${place}`);
  }
  const { key, file, line, reading, alternatives, silent, ...shown } = entry;
  const spoken = builder.learnt === "ja" && reading ? reading : shown.simplified;
  const definition: Definition = {
    ...shown,
    id: definitionId(`${builder.learnt}/${key}`),
    pinyin: reading,
    audio: silent ? -1 : record(builder, spoken, "narrator"),
    alternatives: alternatives.map((word) => ({ id: alternativeId(word), word })),
    frequency: 0,
    captionIds: [],
    easyCaptionIds: [],
    examples: [],
  };
  builder.definitions.set(key, definition);
  return definition;
}

export function makeSentence(
  builder: PairBuilder,
  file: string,
  source: SourceSentence,
  options: { translation: string; voice: Voice; isTaught: boolean },
): Sentence {
  const { learnt, dictionary, report } = builder;
  const pieces = splitSentence(dictionary, learnt, source.text);
  const words = pieces.map((piece, index) => {
    const { entry } = piece;
    if (!entry && piece.isWord && !isOpen(piece) && !builder.missing.has(piece.text)) {
      builder.missing.add(piece.text);
      report({ file, line: source.line }, `"${piece.text}" has no line in ${learnt}/words.txt`);
    }
    const isName = entry?.partOfSpeech === "proper name";
    const id = entry && !isName ? defineEntry(builder, entry).id : null;
    return toWord(piece, index + 1, id, options.isTaught);
  });
  const text = plainText(learnt, source.text);
  const audio = record(builder, spokenText(learnt, text, pieces), options.voice);
  return { text, translation: options.translation, audio, words };
}

/** The ids of the definitions that the sentences use, or only of the featured ones. */
export const definitionIdsOf = (sentences: Sentence[], isOnlyFeatured = false): Set<number> =>
  new Set(
    sentences.flatMap(({ words }) =>
      words.flatMap((word) =>
        word.definitionId === null || (isOnlyFeatured && !word.featured) ? [] : word.definitionId,
      ),
    ),
  );

/** Adds the examples, captions and frequency of each definition, which depend on all sentences. */
export function fillDefinitions(builder: PairBuilder, examples: Sentence[], contents: Content[]) {
  const captions = contents
    .toSorted((one, other) => one.level - other.level)
    .flatMap(({ captions, level }) => captions.map((caption) => ({ ...caption, level })));
  const clips = groupByWord(captions);
  const written = groupByWord(examples);
  const total = examples.length + captions.length;
  for (const definition of builder.definitions.values()) {
    const { id } = definition;
    const said = clips.get(id) ?? [];
    const own = written.get(id) ?? [];
    // Leave out captions that are much harder than the easiest one with this word: learners who
    // know the word from there wouldn't understand them.
    const easy = said.filter(({ level }) => level <= (said[0]?.level ?? 0) + 1);
    // If a word has no example, one of its captions becomes the example, and isn't listed twice.
    const shown = own.length ? own.slice(0, EXAMPLES_EACH) : easy.slice(-1);
    const texts = new Set(shown.map(({ text }) => text));
    definition.examples = shown.map((sentence) => ({ uuid: `${id}-${sentence.audio}`, sentence }));
    const idsOf = (captions: typeof said) =>
      captions.filter(({ text }) => !texts.has(text)).map((caption) => caption.id);
    definition.captionIds = idsOf(said);
    definition.easyCaptionIds = idsOf(easy);
    definition.frequency = Math.round(((own.length + said.length) * 1000) / total);
  }
}

function groupByWord<Kind extends Sentence>(sentences: readonly Kind[]): Map<number, Kind[]> {
  const groups = new Map<number, Kind[]>();
  for (const sentence of sentences)
    for (const id of definitionIdsOf([sentence]))
      groups.set(id, [...(groups.get(id) ?? []), sentence]);
  return groups;
}
