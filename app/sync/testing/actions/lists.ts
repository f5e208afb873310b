import { anyNumber, CONTENTS, type LearnerAction, thing } from "./LearnerAction";

export const LISTS: Record<string, LearnerAction> = {
  "marks a favourite": async (learner, chance, diary) => {
    const { DatabaseToolsFactory, inTransaction, OfflineDataManager, OfflineTrackType } =
      learner.program;
    const [id, isAdd] = [chance.pick(CONTENTS), chance.happens(0.6)];
    const { inserter } = await DatabaseToolsFactory.getAllTools();
    const row = [id, isAdd, Math.floor(learner.device.now() / 1000)];
    await diary.change(thing(learner, "favourite", id), isAdd ? "1" : "0", () =>
      inTransaction(async () => {
        await inserter.insertFields("QVLearning", ["pk", "isfavorite", "adddate"], [row]);
        const change = { id, type: "content", isAdd };
        await new OfflineDataManager().track(OfflineTrackType.FAVORITE, change);
      }),
    );
  },

  "makes a playlist": async (learner, chance, diary) => {
    const { DatabaseToolsFactory, inTransaction, OfflineDataManager, OfflineTrackType } =
      learner.program;
    const { inserter, remover, tableManager } = await DatabaseToolsFactory.getAllTools();
    const saver = new learner.program.PlaylistSaver(inserter, remover, tableManager);
    const title = `List ${anyNumber(chance)}`;
    await diary.change(thing(learner, "playlist", title), "here", () =>
      inTransaction(async () => {
        const [, uuid] = await saver.addNew(title);
        const change = { uuid, isAdd: true };
        await new OfflineDataManager().track(OfflineTrackType.PLAYLIST, change);
      }),
    );
  },

  "puts something into a playlist, or takes it out": async (learner, chance, diary) => {
    const { CurrentDatabase, DatabaseToolsFactory, inTransaction } = learner.program;
    const { OfflineDataManager, OfflineTrackType } = learner.program;
    const { inserter, remover, tableManager } = await DatabaseToolsFactory.getAllTools();
    const saver = new learner.program.PlaylistSaver(inserter, remover, tableManager);
    const playlists = await CurrentDatabase.getList("SELECT pk, uuid, title FROM QVPlaylist");
    if (!playlists.length) return;
    const { pk, uuid, title } = chance.pick(playlists);
    const [id, isAdd] = [chance.pick(CONTENTS), chance.happens(0.6)];
    const item = { playlist: Number(pk), entity: id, type: "content" };
    const columns = { playlist: "playlist", entity: "entity", type: "entity_type" };
    await diary.change(
      thing(learner, "item", `${id} of ${title}`),
      isAdd ? "here" : "missing",
      () =>
        inTransaction(async () => {
          await remover.removeWithMap("QVPlaylistItem", columns, [item]);
          if (isAdd) await saver.addItems(Number(pk), String(uuid), [id], "content");
          await new OfflineDataManager().track(OfflineTrackType.PLAYLIST_ITEM, {
            id,
            type: "content",
            uuid: String(uuid),
            isAdd,
          });
        }),
    );
  },
};
