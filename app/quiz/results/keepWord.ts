import { User } from "@/core/session/User";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { VocabSaver } from "@/sync/vocabulary/VocabSaver";

/** Adds a word to the learner's vocabulary when a quiz shows its card. */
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
