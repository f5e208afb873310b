/** Grammatical terms by kind. The id of a term is its position in the list, counted from 1. */
export const LINGUISTIC_NAMES = {
  partOfSpeech: [
    "noun",
    "verb",
    "adjective",
    "adverb",
    "phrase",
    "interjection",
    "number",
    "measure word",
    "pronoun",
    "article",
    "preposition",
    "conjunction",
    "particle",
    "determiner",
    "proper name",
    "auxiliary verb",
  ],
  gender: ["masculine", "feminine", "neuter", "masculine or feminine"],
  quantity: ["singular", "plural"],
  tense: [
    "present",
    "past",
    "imperfect",
    "future",
    "conditional",
    "imperative",
    "subjunctive",
    "infinitive",
    "participle",
    "gerund",
  ],
  person: ["1st person", "2nd person", "3rd person"],
  style: ["formal", "informal", "slang"],
} as const;

export type LinguisticKind = keyof typeof LINGUISTIC_NAMES;
export type Linguistics = {
  [Kind in LinguisticKind]: (typeof LINGUISTIC_NAMES)[Kind][number] | null;
};

/** The parts of speech that are taught. Learners pick up others, such as articles, on the way. */
export const TAUGHT_PARTS_OF_SPEECH = new Set<Linguistics["partOfSpeech"]>(
  LINGUISTIC_NAMES.partOfSpeech.slice(0, 8),
);

const SHORT_TAGS: Record<string, string> = {
  adj: "adjective",
  adv: "adverb",
  interj: "interjection",
  num: "number",
  measure: "measure word",
  pron: "pronoun",
  art: "article",
  prep: "preposition",
  conj: "conjunction",
  det: "determiner",
  name: "proper name",
  aux: "auxiliary verb",
  m: "masculine",
  f: "feminine",
  n: "neuter",
  mf: "masculine or feminine",
  sg: "singular",
  pl: "plural",
  "1": "1st person",
  "2": "2nd person",
  "3": "3rd person",
};

/** Reads the tags of a dictionary line, like "noun m pl". */
export function readLinguistics(tags: string[], onUnknown: (tag: string) => void): Linguistics {
  const found: Record<string, string | null> = {};
  for (const kind of Object.keys(LINGUISTIC_NAMES)) found[kind] = null;
  for (const tag of tags) {
    const name = SHORT_TAGS[tag] ?? tag;
    const kind = Object.entries(LINGUISTIC_NAMES).find(([, names]) =>
      (names as readonly string[]).includes(name),
    )?.[0];
    if (kind) found[kind] = name;
    else onUnknown(tag);
  }
  return found as Linguistics;
}
