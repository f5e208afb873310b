import { LINGUISTIC_NAMES, type LinguisticKind } from "../content/linguistics";
import { translateName } from "../content/linguisticTranslations";
import type { Definition } from "../content/types";

const idOf = (definition: Definition, kind: LinguisticKind) => {
  const names: readonly (string | null)[] = LINGUISTIC_NAMES[kind];
  return names.indexOf(definition[kind]) + 1 || null;
};

/** The names of one kind, such as the parts of speech, with the ids that definitions refer to. */
export const linguisticList = (kind: LinguisticKind, locale: string) =>
  LINGUISTIC_NAMES[kind].map((name, index) => ({
    id: index + 1,
    name: translateName(name, locale) ?? name,
  }));

export const definitionRecord = (definition: Definition) => ({
  definition_id: definition.id,
  isWithPoster: true,
  eng_definition: definition.meaning,
  entity_simplified: definition.simplified,
  entity_traditional: definition.traditional,
  extra_info: definition.note,
  grammar_entity_simplified: "",
  grammar_entity_traditional: "",
  grammar_pinyin: "",
  is_grammar: false,
  pos_id: idOf(definition, "partOfSpeech"),
  phrasePinyin: definition.pinyin,
  style_id: idOf(definition, "style"),
  // The search and quizzes leave out words unless `use_examples` and `has_examples` are true.
  use_examples: definition.examples.length > 0,
  has_examples: definition.examples.length > 0,
  tense_id: idOf(definition, "tense"),
  quantity_id: idOf(definition, "quantity"),
  gender: definition.gender ?? "",
  persons_ids: idOf(definition, "person"),
  // In most language pairs, the search only finds words that editors have locked.
  locked: true,
  frequency: definition.frequency,
  audio: definition.audio,
  capitalized: false,
});
