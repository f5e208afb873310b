import { User } from "@/core/session/User";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { EntityDataFetcher } from "@/database/entities/EntityDataFetcher";
import type { QuizSettingsData } from "@/preferences/QuizSettings";

/** What a quiz is about: questions ask for it, and wrong answers are taken from it. */
export interface QuizMaterial {
  definitions: readonly DefinitionType[];
  captions: readonly CaptionType[];
}

export async function loadMaterial(
  entity: Entity,
  { isCaptionQuestionsAllowed }: QuizSettingsData,
): Promise<QuizMaterial> {
  const data = new EntityDataFetcher(User.getCurrent().id, entity);
  return {
    definitions: await data.getFeaturedDefinitions(),
    captions: isCaptionQuestionsAllowed ? await data.getCaptions() : [],
  };
}
