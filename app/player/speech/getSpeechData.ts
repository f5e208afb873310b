import { NO_AUDIO_FILE_ID, type SpeechData } from "@/core/stores/SpeechStore";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType, ExampleType } from "@/database/definitions/DefinitionType";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import type { WordType } from "@/database/words/WordType";

type Speakable = DefinitionType | CaptionType | ExampleType | WordType;

function textOf(item: Speakable): string {
  const titles = new TitlePreparator();
  if (LingualTypeGuards.isWordType(item)) return titles.getWordTitle(item);
  if (LingualTypeGuards.isDefinitionType(item)) return titles.getDefinitionTitle(item);
  // With the usual spacing, because text-to-speech mispronounces "C' était".
  return titles.getWrittenSentence(item.words ?? []);
}

/** Returns the recording ID and the text of a word or sentence, for `Speech`. */
export const getSpeechData = (item: Speakable): SpeechData => ({
  id: item.audioId || NO_AUDIO_FILE_ID,
  text: textOf(item),
});
