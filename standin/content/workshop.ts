/*
 * Splits sentences into words and collects the definitions and recordings that they need. The
 * shared state is a `Workshop`: each call of `makeSentence` adds to its maps of speeches and
 * definitions and to its set of unknown words. Definitions start without examples, captions and
 * frequency, since these depend on the whole collection of sentences. `fillDefinitions` must
 * therefore run last, after all sentences are made and the items' words are settled.
 */
import { type Dictionary, type Entry, readDictionary, readMeanings } from "./dictionary";
import { alternativeId, definitionId, speechId } from "./ids";
import { isOpen, plainText, splitSentence, spokenText, toWord } from "./sentence";
import type { Report, SourceSentence } from "./source";
import { type Durations, readDurations } from "./timing";
import type { Content, Definition, Sentence, Speech, Voice } from "./types";

const EXAMPLES_EACH = 3;

/** What the parts of a pair share while it is put together. */
export interface Workshop {
  learnt: string;
  locale: string;
  report: Report;
  /** Texts in the learner's language, when that isn't English. */
  meanings: Map<string, string> | null;
  dictionary: Dictionary;
  /**
   * Read once when the workshop opens. Recordings without an entry have no measured length.
   */
  durations: Durations;
  speeches: Map<number, Speech>;
  /** By the key of their entries. */
  definitions: Map<string, Definition>;
  /** Words without a line in the dictionary, each reported once. */
  missing: Set<string>;
}

export function openWorkshop(learnt: string, locale: string, report: Report): Workshop {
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

/**
 * Registers a text to be recorded and returns its id. The map holds one speech per id, so
 * registering the same id again adds no second recording.
 */
function record({ learnt, speeches }: Workshop, text: string, voice: Voice): number {
  const id = speechId(learnt, voice, text);
  speeches.set(id, { id, text, voice });
  return id;
}

/** Made at the first use: lines of the dictionary that no sentence needs stay out. */
function defineEntry(shop: Workshop, entry: Entry): Definition {
  const known = shop.definitions.get(entry.key);
  if (known) return known;
  // An entry without a meaning is still defined. As it is then known, the problem is reported
  // once, not for each sentence with the word.
  if (!entry.meaning) {
    const place = shop.locale === "en" ? "after ' = '" : `in meanings.${shop.locale}.txt`;
    shop.report(entry, `"${entry.key}" needs its meaning ${place}`);
  }
  // Takes out what a definition doesn't have, such as the place in the file, or has in another
  // form. The rest is copied as it is.
  const { key, file, line, reading, alternatives, silent, ...shown } = entry;
  // Japanese words are spoken by their reading if they have one, because the characters alone can
  // be read in several ways.
  const spoken = shop.learnt === "ja" && reading ? reading : shown.simplified;
  const definition: Definition = {
    ...shown,
    id: definitionId(`${shop.learnt}/${key}`),
    pinyin: reading,
    audio: silent ? -1 : record(shop, spoken, "narrator"),
    alternatives: alternatives.map((word) => ({ id: alternativeId(word), word })),
    frequency: 0,
    captionIds: [],
    easyCaptionIds: [],
    examples: [],
  };
  shop.definitions.set(key, definition);
  return definition;
}

export function makeSentence(
  shop: Workshop,
  file: string,
  source: SourceSentence,
  options: { translation: string; voice: Voice; isTaught: boolean },
): Sentence {
  const { learnt, dictionary, report } = shop;
  const pieces = splitSentence(dictionary, learnt, source.text);
  const words = pieces.map((piece, index) => {
    const { entry } = piece;
    // The report names the first sentence with the unknown word; later ones find it in `missing`.
    if (!entry && piece.isWord && !isOpen(piece) && !shop.missing.has(piece.text)) {
      shop.missing.add(piece.text);
      report({ file, line: source.line }, `"${piece.text}" has no line in ${learnt}/words.txt`);
    }
    // Names get no definition, so learners aren't taught them and they don't count as words of an
    // item.
    const isName = entry?.partOfSpeech === "proper name";
    const id = entry && !isName ? defineEntry(shop, entry).id : null;
    return toWord(piece, index + 1, id, options.isTaught);
  });
  const text = plainText(learnt, source.text);
  const audio = record(shop, spokenText(learnt, text, pieces), options.voice);
  return { text, translation: options.translation, audio, words };
}

/** The different definitions that sentences use. */
export const definitionIdsOf = (sentences: Sentence[], isOnlyFeatured = false): Set<number> =>
  new Set(
    sentences.flatMap(({ words }) =>
      words.flatMap((word) =>
        word.definitionId === null || (isOnlyFeatured && !word.featured) ? [] : word.definitionId,
      ),
    ),
  );

/** Gives the definitions what only all sentences together tell: examples, captions, frequency. */
export function fillDefinitions(shop: Workshop, examples: Sentence[], contents: Content[]) {
  // Sorting by level first means that each word's clips in `said` run from easy to hard, which the
  // steps below rely on. The sort makes a copy, so the items keep their order.
  const captions = contents
    .toSorted((one, other) => one.level - other.level)
    .flatMap(({ captions, level }) => captions.map((caption) => ({ ...caption, level })));
  const clips = groupByWord(captions);
  const written = groupByWord(examples);
  const total = examples.length + captions.length;
  for (const definition of shop.definitions.values()) {
    const { id } = definition;
    const said = clips.get(id) ?? [];
    const own = written.get(id) ?? [];
    // Who meets the word in an easy text wouldn't understand it in a hard one.
    const easy = said.filter(({ level }) => level <= (said[0]?.level ?? 0) + 1);
    // Each word has an example, and no sentence stands beside its own clip.
    const shown = own.length ? own.slice(0, EXAMPLES_EACH) : easy.slice(-1);
    // Compares texts, not ids, so that other captions with the same sentence are left out as well.
    // A word whose only clip became its example has no caption ids.
    const texts = new Set(shown.map(({ text }) => text));
    definition.examples = shown.map((sentence) => ({ uuid: `${id}-${sentence.audio}`, sentence }));
    const idsOf = (captions: typeof said) =>
      captions.filter(({ text }) => !texts.has(text)).map((caption) => caption.id);
    definition.captionIds = idsOf(said);
    definition.easyCaptionIds = idsOf(easy);
    // A word in 3 of 200 sentences gets 15. Using it twice in a sentence counts once, because the
    // ids of a sentence are a set.
    definition.frequency = Math.round(((own.length + said.length) * 1000) / total);
  }
}

/**
 * Keeps the order of the sentences within each group.
 */
function groupByWord<Kind extends Sentence>(sentences: readonly Kind[]): Map<number, Kind[]> {
  const groups = new Map<number, Kind[]>();
  for (const sentence of sentences)
    for (const id of definitionIdsOf([sentence]))
      groups.set(id, [...(groups.get(id) ?? []), sentence]);
  return groups;
}
