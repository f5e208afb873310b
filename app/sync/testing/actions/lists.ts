/*
 * Creates, fills, empties and deletes playlists on a learner's device. Each action picks its
 * target from the local database, then passes `expected` the intended outcome together with a
 * callback that does the work. The callback first changes the local tables and then tracks the
 * same change through `OfflineDataManager`. `inOneGo` wraps each action in a transaction, so the
 * `pk` that was read still fits when it is used for writing.
 */
import type { SeededRandom } from "../SeededRandom";
import type { SimulatedLearner } from "../SimulatedLearner";
import { anyOwnSet, LASTING_SET } from "./flashcards";
import { anyNumber, CONTENTS, inOneGo, type LearnerAction, thing } from "./LearnerAction";

async function playlistSaver({ app }: SimulatedLearner) {
  const { inserter, remover, tableManager } = await app.DatabaseToolsFactory.getAllTools();
  return new app.PlaylistSaver(inserter, remover, tableManager);
}

/**
 * `maker` is a prefix of the title. The default turns the pattern into `%`, so the maker doesn't
 * matter. Returns undefined if no playlist matches, and the callers then do nothing and expect
 * nothing.
 */
async function anyPlaylist({ app }: SimulatedLearner, random: SeededRandom, maker = "") {
  const playlists = await app.CurrentDatabase.getList<{
    pk: number;
    uuid: string;
    title: string;
  }>("SELECT pk, uuid, title FROM QVPlaylist WHERE title LIKE ?", [`${maker}%`]);
  return playlists.length ? random.pick(playlists) : undefined;
}

/** Returns an item or a flashcard set. Sets are identified by name, because their ID changes. */
async function anyItem(learner: SimulatedLearner, random: SeededRandom) {
  // `anyOwnSet` finds nothing if the learner is signed out or has no lasting set. The choice then
  // falls back to a content item.
  const set = random.happens(0.5) && (await anyOwnSet(learner, random, LASTING_SET));
  if (set) return { id: set.pk, type: "flashcard", name: set.name };
  const id = random.pick(CONTENTS);
  return { id, type: "content", name: id };
}

const changeItem =
  (isAdd: boolean): LearnerAction =>
  async (learner, random, expected) => {
    const { DatabaseToolsFactory, OfflineDataManager, OfflineTrackType } = learner.app;
    const saver = await playlistSaver(learner);
    const { remover } = await DatabaseToolsFactory.getAllTools();
    const playlist = await anyPlaylist(learner, random);
    if (!playlist) return;
    const { pk, uuid, title } = playlist;
    const { id, type, name } = await anyItem(learner, random);
    const state = isAdd ? "here" : "missing";
    await expected.change(thing(learner, "item", `${name} of ${title}`), state, async () => {
      const columns = { pk: "playlist", id: "entity" };
      // Also runs before an addition, so that an item that is already in the playlist is replaced
      // rather than listed twice.
      await remover.removeWithMap("QVPlaylistItem", columns, [{ pk, id }]);
      if (isAdd) await saver.addItems(pk, uuid, [id], type);
      const change = { id, type, uuid, isAdd };
      await new OfflineDataManager().track(OfflineTrackType.PLAYLIST_ITEM, change);
    });
  };

export const LISTS = inOneGo({
  "makes a playlist": async (learner, random, expected) => {
    const { OfflineDataManager, OfflineTrackType } = learner.app;
    const saver = await playlistSaver(learner);
    // "deletes a playlist" searches for this prefix to find the device's own playlists, so the
    // title must begin with the device's name.
    const title = `${learner.device.name} ${anyNumber(random)}`;
    await expected.change(thing(learner, "playlist", title), "here", async () => {
      // The tracked change refers to the playlist by `uuid`, not by the local key.
      const [, uuid] = await saver.addNew(title);
      await new OfflineDataManager().track(OfflineTrackType.PLAYLIST, { uuid, isAdd: true });
    });
  },

  "adds an item to a playlist": changeItem(true),

  "removes an item from a playlist": changeItem(false),

  /*
   * Devices only delete playlists that they have created themselves: until a device has received
   * the server's ID of such a playlist, it wouldn't notice that another device has deleted it.
   */
  "deletes a playlist": async (learner, random, expected) => {
    const { OfflineDataManager, OfflineTrackType } = learner.app;
    const saver = await playlistSaver(learner);
    const playlist = await anyPlaylist(learner, random, learner.device.name);
    if (!playlist) return;
    const { pk, uuid, title } = playlist;
    await expected.deleteForGood(title, async () => {
      await saver.deleteData([pk]);
      await new OfflineDataManager().track(OfflineTrackType.PLAYLIST, { uuid, isAdd: false });
    });
  },
});
