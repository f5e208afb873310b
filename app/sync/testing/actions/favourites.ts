/*
 * Marks or unmarks one random item or the official set as a favorite, and gives the diary the
 * resulting state along with the write that causes it.
 */
import { CONTENTS, type LearnerAction, thing } from "./LearnerAction";

const OFFICIAL_SET = 1001;

export const FAVOURITES: Record<string, LearnerAction> = {
  "marks a favourite": async (learner, chance, diary) => {
    const manager = new learner.program.PlaylistManager();
    const isSet = chance.happens(0.4);
    const id = isSet ? OFFICIAL_SET : chance.pick(CONTENTS);
    // Gives `flashcard-1001` for the set, or `video-2` for item 2.
    const tag = `${isSet ? "flashcard" : "video"}-${id}`;
    const isAdd = chance.happens(0.6);
    const name = thing(learner, isSet ? "favourite set" : "favourite", id);
    await diary.change(name, isAdd ? "1" : "0", () =>
      isAdd ? manager.addEntityToFavorites(tag) : manager.deleteFavoriteItem(tag),
    );
  },
};
