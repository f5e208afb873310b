/**
 * Describes a dictionary entry as the server sends it, with the field names that `DefinitionSaver`
 * maps to table columns; fields marked as optional may be missing from an entry.
 */
export interface ServerDefinition {
  definition_id: number;
  isWithPoster?: boolean;
  eng_definition: string;
  entity_simplified: string;
  entity_traditional: string;
  extra_info: string;
  grammar_entity_simplified: string;
  grammar_entity_traditional: string;
  grammar_pinyin: string;
  is_grammar: boolean;
  pos_id?: number;
  phrasePinyin: string;
  style_id?: number;
  use_examples?: boolean;
  has_examples?: boolean;
  tense_id?: number;
  quantity_id?: number;
  gender: string;
  persons_ids?: number;
  locked?: boolean;
  frequency?: number;
  audio: number;
  capitalized?: boolean;
}
