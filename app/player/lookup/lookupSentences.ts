import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType, ExampleType } from "@/database/definitions/DefinitionType";
import { DefinitionLoader } from "../definitions/DefinitionLoader";
import { DefinitionPreviewCaptionsLoader } from "../definitions/DefinitionPreviewCaptionsLoader";
import { SpeechPreloader } from "../speech/SpeechPreloader";

const preloadSpeech = (sentences: readonly (ExampleType | CaptionType)[]) =>
  inBackground(new SpeechPreloader().preloadList(sentences), [LogTag.PLAYER]);

/** Loads the example sentences of a definition, and preloads their recordings. */
export async function loadExamples(definition: DefinitionType): Promise<ExampleType[]> {
  const { examples = [] } = await new DefinitionLoader().loadDefinition({ ...definition });
  preloadSpeech(examples);
  return examples;
}

/** Loads captions of videos and audio that use the word, and preloads their recordings. */
export async function loadPreviewCaptions({ id }: DefinitionType): Promise<CaptionType[]> {
  const captions = await new DefinitionPreviewCaptionsLoader().load(id);
  preloadSpeech(captions);
  return captions;
}
