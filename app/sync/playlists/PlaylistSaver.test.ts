/*
 * Checks how `PlaylistSaver` merges the server's playlists with those created on the device. Each
 * test gets a newly installed database, creates a playlist locally, and then saves answers that
 * know nothing of it, return it under another ID, or use its ID for something else.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { PlaylistSaver } from "./PlaylistSaver";

let saver: PlaylistSaver;

beforeEach(async () => {
  await installDatabase();
  const { inserter, remover, tableManager } = await DatabaseToolsFactory.getAllTools();
  saver = new PlaylistSaver(inserter, remover, tableManager);
});
afterEach(() => DatabaseFactory.forceCloseDatabase());

const items = () =>
  CurrentDatabase.getList("SELECT playlist, playlist_uuid, entity FROM QVPlaylistItem ORDER BY pk");

test("a new playlist keeps its items until the server returns the playlist", async () => {
  const [id, uuid] = await saver.addNew("Mine");
  await saver.addItems(id, uuid, [12], "content");
  // Neither list mentions the new playlist, so it must stay as it is.
  await saver.saveFromServer({ data: { playlists: [], deleted: [] } });
  expect(await items()).toEqual([{ playlist: id, playlist_uuid: uuid, entity: 12 }]);
  const numbered = { id: 3000, uuid, title: "Mine", created_at: 1 };
  const item = { id: 13, type: "content", added_at: 1 };
  // The UUID is the same but the ID is new, so the local rows can only be matched by UUID. Item 13
  // replaces item 12 instead of joining it.
  await saver.saveFromServer({
    data: { playlists: [{ ...numbered, items: [item] }], deleted: [] },
  });
  expect(await items()).toEqual([{ playlist: 3000, playlist_uuid: uuid, entity: 13 }]);
  expect(await CurrentDatabase.getValue("SELECT COUNT(*) FROM QVPlaylist")).toBe(1);
});

test("a playlist created during a sync is kept, even if a playlist from the server has the same ID", async () => {
  const [id, uuid] = await saver.addNew("Mine");
  await saver.addItems(id, uuid, [12], "content");
  const item = { id: 13, type: "content", added_at: 1 };
  const other = { id, uuid: "B", title: "From the tablet", created_at: 1, items: [item] };
  // The ID is in both lists: as a deleted playlist and as the tablet's. Passing the UUID as edited
  // protects "Mine" from the deletion, and it then moves to `id + 1`.
  await saver.saveFromServer({ data: { playlists: [other], deleted: [id] } }, new Set([uuid]));
  expect(await CurrentDatabase.getList("SELECT pk, title FROM QVPlaylist ORDER BY pk")).toEqual([
    { pk: id, title: "From the tablet" },
    { pk: id + 1, title: "Mine" },
  ]);
  // Renumbering changes the item's `playlist` but not its place in the order, so item 12 still
  // comes first.
  expect(await items()).toEqual([
    { playlist: id + 1, playlist_uuid: uuid, entity: 12 },
    { playlist: id, playlist_uuid: "B", entity: 13 },
  ]);
});
