/*
 * Looks up the recording ID and text of a sentence and lets the shared `Speech` instance play
 * them; without a sentence, it resolves without playing.
 */
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ExampleType } from "@/database/definitions/DefinitionType";
import { getSpeechData } from "./getSpeechData";
import { Speech } from "./Speech";

export class SpeechFacade {
  /** Resolves when playback has ended or been stopped. */
  static async playSentence(sentence?: ExampleType | CaptionType): Promise<void> {
    if (sentence) await Speech.getInstance().play(getSpeechData(sentence));
  }
}
