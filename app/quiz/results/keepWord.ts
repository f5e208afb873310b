import { User } from "@/core/session/User";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { VocabSaver } from "@/sync/vocabulary/VocabSaver";

/** A word that the learner has met in a quiz belongs to the vocabulary. */
export async function keepWord(definitionId: number): Promise<void> {
  const userId = User.getCurrent().id;
  await new VocabSaver().addDefinitionToVocab(
    definitionId,
    userId,
    undefined,
    undefined,
    false,
    true,
  );
  await new SystemFlashcardsRefresher().refreshVocabCount();
}
