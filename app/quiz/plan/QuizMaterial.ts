import { User } from "@/core/session/User";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { EntityDataFetcher } from "@/database/entities/EntityDataFetcher";
import { EntityLoader } from "@/player/captions/EntityLoader";
import type { QuizSettingsData } from "@/preferences/QuizSettings";

/**
 * The words and sentences of a quiz. Questions ask for them, and wrong answers are picked from
 * them.
 */
export interface QuizMaterial {
  definitions: readonly DefinitionType[];
  captions: readonly CaptionType[];
}

export async function loadMaterial(
  entity: Entity,
  { isCaptionQuestionsAllowed }: Pick<QuizSettingsData, "isCaptionQuestionsAllowed">,
): Promise<QuizMaterial> {
  const data = new EntityDataFetcher(User.getCurrent().id, entity);
  // Loads the captions first: this may download them with their words, which refer to the
  // definitions.
  const captions = entity.content
    ? await new EntityLoader().loadContentCaptions(entity.content)
    : await data.getCaptions();
  const definitions = await data.getFeaturedDefinitions();
  return { definitions, captions: isCaptionQuestionsAllowed ? captions : [] };
}
