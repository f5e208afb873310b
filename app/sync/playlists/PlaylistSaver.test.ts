import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { PlaylistSaver } from "./PlaylistSaver";

afterEach(() => DatabaseFactory.forceCloseDatabase());

test("a playlist that the server doesn't know yet keeps its items, until it comes with a number", async () => {
  await installDatabase();
  const { inserter, remover, tableManager } = await DatabaseToolsFactory.getAllTools();
  const saver = new PlaylistSaver(inserter, remover, tableManager);
  const [id, uuid] = await saver.addNew("Mine");
  await saver.addItems(id, uuid, [12], "content");
  const items = () =>
    CurrentDatabase.getList("SELECT playlist, playlist_uuid, entity FROM QVPlaylistItem");
  await saver.saveFromServer({ data: { playlists: [], deleted: [] } });
  expect(await items()).toEqual([{ playlist: id, playlist_uuid: uuid, entity: 12 }]);
  const numbered = { id: 3000, uuid, title: "Mine", created_at: 1 };
  const item = { id: 13, type: "content", added_at: 1 };
  await saver.saveFromServer({
    data: { playlists: [{ ...numbered, items: [item] }], deleted: [] },
  });
  expect(await items()).toEqual([{ playlist: 3000, playlist_uuid: uuid, entity: 13 }]);
  expect(await CurrentDatabase.getValue("SELECT COUNT(*) FROM QVPlaylist")).toBe(1);
});
