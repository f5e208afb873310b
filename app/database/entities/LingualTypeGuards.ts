/*
 * Narrows plain records to language types by checking which field names are present; the values
 * are never looked at, so a null column counts as present. The definition, caption and example
 * guards share one check for ID, audio and translation, and add the fields that set them apart.
 * Extra fields are no obstacle, so one record can pass several guards, and a caller that tries
 * them in turn has to put the narrower guard first.
 */
import type { FluencyType } from "@/core/shared/FluencyType";
import type { CaptionType } from "../captions/CaptionType";
import type { DefinitionType, ExampleType } from "../definitions/DefinitionType";
import type { ApiFluencyType } from "../fluency/ApiFluencyType";
import type { WordType } from "../words/WordType";
import { type DatabaseRecord, hasFields } from "./recordGuards";

/** Recognizes the type of a record, such as a definition or a caption, by its fields. */
export class LingualTypeGuards {
  static isBaseLingualType(record: DatabaseRecord): record is { id: number; audioId: number } {
    // This is the widest guard: a record that passes as a definition, caption, example or word
    // passes here too.
    return hasFields(record, "id", "audioId");
  }

  static isBaseLingualTypeTranslation(
    record: DatabaseRecord,
  ): record is { id: number; audioId: number; translation: string } {
    return hasFields(record, "id", "audioId", "translation");
  }

  static isDefinitionType(record: DatabaseRecord): record is DefinitionType {
    return (
      LingualTypeGuards.isBaseLingualTypeTranslation(record) &&
      hasFields(
        record,
        "pinyin",
        "simplified",
        "traditional",
        "extra",
        "partOfSpeech",
        "useExamples",
      )
    );
  }

  static isCaptionType(record: DatabaseRecord): record is CaptionType {
    return (
      hasFields(record, "contentId", "downloaded", "startTime", "stopTime", "wordsCount", "hash") &&
      LingualTypeGuards.isBaseLingualTypeTranslation(record)
    );
  }

  static isExampleType(record: DatabaseRecord): record is ExampleType {
    return (
      LingualTypeGuards.isBaseLingualTypeTranslation(record) &&
      hasFields(record, "definitionId", "uuid")
    );
  }

  static isWordType(record: DatabaseRecord): record is WordType {
    // A word needs no translation, unlike a definition, caption or example.
    return hasFields(record, "id", "audioId", "ignored", "definitionId", "wordId", "ordering");
  }

  static isFluencyType(record: DatabaseRecord): record is FluencyType {
    // Field names are case-sensitive: `ef` here, but `EF` in `isApiFluencyType`, so a record with
    // only one spelling can't pass both.
    return (
      hasFields(record, "already_known", "captionId", "definitionId", "due", "ef", "interval") &&
      hasFields(record, "iteration", "l1_correct", "l2_correct", "last_answer")
    );
  }

  static isApiFluencyType(record: DatabaseRecord): record is ApiFluencyType {
    return (
      hasFields(record, "due", "EF", "interval", "iteration", "type") &&
      hasFields(record, "l1_correct_quiz", "l2_correct_quiz") &&
      hasFields(record, "l1_incorrect_quiz", "l2_incorrect_quiz")
    );
  }
}
