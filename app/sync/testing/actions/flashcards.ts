import { FLASHCARD_ALIAS_TEMP_VALUE_MIN as FIRST_TEMPORARY_ID } from "@/core/shared/constants";
import type { SeededRandom } from "../SeededRandom";
import type { SimulatedLearner } from "../SimulatedLearner";
import { anyNumber, anyWord, inOneGo, ownWords, thing } from "./LearnerAction";

async function flashcardSaver({ app }: SimulatedLearner) {
  const { inserter, remover, updater } = await app.DatabaseToolsFactory.getAllTools();
  return new app.FlashcardSaver(inserter, remover, updater);
}

const track = (
  { app }: SimulatedLearner,
  flashcardId: number,
  isAdd: boolean,
  words?: readonly number[],
) =>
  new app.OfflineDataManager().track(app.OfflineTrackType.REFRESH_USER_FLASHCARD, {
    flashcardId,
    isAdd,
    words,
  });

/**
 * The names of sets begin with `SET` or `LASTING_SET`. Only lasting sets are added to playlists,
 * and they are never deleted.
 */
const SET = "Set";
export const LASTING_SET = "Lasting set";

export async function anyOwnSet(
  { app }: SimulatedLearner,
  random: SeededRandom,
  kind = "",
  belowId = Number.MAX_SAFE_INTEGER,
) {
  // After a sign-out, it is unknown whose sets are in the database.
  if (!app.User.getCurrent().id) return;
  const sets = await app.CurrentDatabase.getList<{ pk: number; name: string; words: string }>(
    `SELECT f.pk, f.name, group_concat(w.definition) AS words FROM QVFlashcard f
     JOIN QVUserFlashcard u ON u.pk = f.pk LEFT JOIN QVFlashcardWord w ON w.flashcard = f.pk
     WHERE f.is_official = 0 AND f.name LIKE ? AND f.pk < ? GROUP BY f.pk`,
    [`${kind}%`, belowId],
  );
  return sets.length ? random.pick(sets) : undefined;
}

const wordOf = (learner: SimulatedLearner, definition: number, name: string) =>
  thing(learner, "set word", `${definition} of ${name}`);

export const FLASHCARDS = inOneGo({
  "makes a set": async (learner, random, expected) => {
    const saver = await flashcardSaver(learner);
    const name = `${random.pick([SET, LASTING_SET])} ${anyNumber(random)}`;
    await expected.change(thing(learner, "set", name), "here", async () => {
      const id = await saver.addFlashcard(name);
      await saver.subscribeUserToFlashcard(id);
      await track(learner, id, true, []);
    });
  },

  "changes a set": async (learner, random, expected) => {
    const saver = await flashcardSaver(learner);
    const set = await anyOwnSet(learner, random);
    if (!set) return;
    const definition = anyWord(learner, random);
    const isAdd = !set.words?.split(",").map(Number).includes(definition);
    const state = isAdd ? "here" : "missing";
    // Even if another device has deleted the set, this edit restores it.
    expected.changes.set(thing(learner, "set", set.name), ["here"]);
    await expected.change(wordOf(learner, definition, set.name), state, async () => {
      if (isAdd) await saver.addItemToFlashcard(set.pk, definition);
      else await saver.removeDefinition(set.pk, definition);
      await track(learner, set.pk, true, [definition]);
    });
  },

  /*
   * Only deletes sets with an ID from the server. The server may also have received a set with a
   * temporary ID, but couldn't be told which set to delete.
   */
  "deletes a set": async (learner, random, expected) => {
    const set = await anyOwnSet(learner, random, SET, FIRST_TEMPORARY_ID);
    if (!set) return;
    const { remover } = await learner.app.DatabaseToolsFactory.getAllTools();
    // If another device has changed the set in the meantime, it comes back with its words.
    for (const definition of ownWords(learner))
      expected.changes.set(wordOf(learner, definition, set.name), ["missing", "here"]);
    await expected.change(thing(learner, "set", set.name), "missing", async () => {
      await remover.removeWithIDs("QVFlashcard", [set.pk]);
      await remover.removeWithFieldData("QVFlashcardWord", "flashcard", [set.pk]);
      await remover.removeWithIDs("QVUserFlashcard", [set.pk]);
      await track(learner, set.pk, false);
    });
  },
});
