import type { ExpectedState } from "../ExpectedState";
import type { SeededRandom } from "../SeededRandom";
import type { SimulatedLearner } from "../SimulatedLearner";
import { CONTENTS, type LearnerAction, thing } from "./LearnerAction";

const OFFICIAL_SET = 1001;
const MOST_TAPS = 5;

interface Item {
  id: number;
  isSet: boolean;
}

function anyItem(random: SeededRandom): Item {
  const isSet = random.happens(0.4);
  return { id: isSet ? OFFICIAL_SET : random.pick(CONTENTS), isSet };
}

function mark(
  learner: SimulatedLearner,
  expected: ExpectedState,
  { id, isSet }: Item,
  isAdd: boolean,
) {
  const manager = new learner.app.PlaylistManager();
  const tag = `${isSet ? "flashcard" : "video"}-${id}`;
  const name = thing(learner, isSet ? "favorite set" : "favorite", id);
  return expected.change(name, isAdd ? "1" : "0", () =>
    isAdd ? manager.addEntityToFavorites(tag) : manager.deleteFavoriteItem(tag),
  );
}

export const FAVORITE_ACTIONS: Record<string, LearnerAction> = {
  "adds or removes a favorite": (learner, random, expected) =>
    mark(learner, expected, anyItem(random), random.happens(0.6)),

  /*
   * Toggles a favorite several times within a second, and once more after a sync. Each device uses
   * a different item: if both sent the same change in the same second, the server couldn't tell the
   * two changes apart.
   */
  "toggles a favorite several times": async (learner, random, expected) => {
    const item = expected.place ? { id: OFFICIAL_SET, isSet: true } : { id: 1, isSet: false };
    const { PlaylistManager, User } = learner.app;
    const { id } = User.getCurrent();
    let isAdd = random.happens(0.5);
    const tap = async () => {
      // Stop if the learner has been signed out in the meantime.
      if (User.getCurrent().id !== id) return;
      isAdd = !isAdd;
      await mark(learner, expected, item, isAdd);
    };
    for (let taps = 1 + random.below(MOST_TAPS); taps > 0; taps--) await tap();
    await new PlaylistManager().syncPlaylistsWithServer();
    await tap();
  },
};
