import { User } from "@/core/session/User";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { EntityDataFetcher } from "@/database/entities/EntityDataFetcher";
import { EntityLoader } from "@/player/captions/EntityLoader";
import type { QuizSettingsData } from "@/preferences/QuizSettings";

/** What a quiz is about: questions ask for it, and wrong answers are taken from it. */
export interface QuizMaterial {
  definitions: readonly DefinitionType[];
  captions: readonly CaptionType[];
}

export async function loadMaterial(
  entity: Entity,
  { isCaptionQuestionsAllowed }: Pick<QuizSettingsData, "isCaptionQuestionsAllowed">,
): Promise<QuizMaterial> {
  const data = new EntityDataFetcher(User.getCurrent().id, entity);
  // A content that is new on the device is downloaded here, and its words with it.
  const captions = entity.content
    ? await new EntityLoader().loadContentCaptions(entity.content)
    : await data.getCaptions();
  const definitions = await data.getFeaturedDefinitions();
  return { definitions, captions: isCaptionQuestionsAllowed ? captions : [] };
}
