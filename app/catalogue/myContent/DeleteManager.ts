import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { EntityType } from "@/core/shared/EntityType";
import { LogTag } from "@/core/shared/LogTag";
import type { Entity } from "@/database/entities/Entity";
import {
  DUMMY_ALREADY_KNOWN_ID,
  DUMMY_VOCAB_ID,
  FlashcardManager,
} from "../flashcards/FlashcardManager";

/** Takes things out of the learner's lists. */
export class DeleteManager {
  private readonly words = new FlashcardManager();

  async deleteDefinitionFromEntity(entity: Entity, definitionId: number): Promise<void> {
    const { words } = this;
    if (entity.type === EntityType.VOCAB)
      await words.deleteDefinition(DUMMY_VOCAB_ID, definitionId);
    else if (entity.type === EntityType.ALREADY_KNOWN)
      await words.deleteDefinition(DUMMY_ALREADY_KNOWN_ID, definitionId);
    // Who doesn't want to review a word knows it.
    else if (entity.type === EntityType.RFR)
      await words.addDefinitionToFlashcard(DUMMY_ALREADY_KNOWN_ID, definitionId);
    else if (entity.type === EntityType.FLASHCARD && !entity.getIsOfficial())
      await words.deleteDefinition(entity.getId(), definitionId);
    else new ErrorManager(`Unsupported deletion entity type: ${entity.getTag()}`).log();
    inBackground(words.syncFlashcardsWithServer(), [LogTag.SYNC]);
  }
}
