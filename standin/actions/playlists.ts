import type { Fields } from "../requests/Call";
import { listOf } from "../requests/fields";
import type { Actions, LearnerCall } from "./Action";
import { newChanges } from "./newChanges";

export interface Playlist {
  id: number;
  uuid: string;
  title: string;
  created_at: number;
  isDeleted: boolean;
  items: { id: number; type: string; added_at: number }[];
}

interface ItemChange {
  playlist_uuid: string;
  entity_type: string;
  entity_id: number;
  added_at: number;
}

/** Leaves gaps between ids: devices give a new playlist the highest id they know plus 1. */
const ID_STEP = 1000;

const playlistsOf = ({ ledger }: LearnerCall) => ledger<Playlist>("playlists");

function savePlaylists(call: LearnerCall, changed: Fields[], deleted: string[]): void {
  const playlists = playlistsOf(call);
  for (const { uuid, title, created_at } of changed as unknown as Playlist[]) {
    const known = playlists.get(uuid);
    const id = known?.id ?? (playlists.all().length + 1) * ID_STEP;
    const rest = { isDeleted: known?.isDeleted ?? false, items: known?.items ?? [] };
    playlists.put(uuid, { id, uuid, title, created_at, ...rest });
  }
  for (const uuid of deleted) {
    const known = playlists.get(uuid);
    if (known) playlists.put(uuid, { ...known, isDeleted: true, items: [] });
  }
}

function saveItems(call: LearnerCall, added: ItemChange[], removed: ItemChange[]): void {
  const changes = [
    ...added.map((change) => ({ ...change, isAdded: true })),
    ...removed.map((change) => ({ ...change, isAdded: false })),
  ].sort((a, b) => a.added_at - b.added_at);
  const keyOf = (change: ItemChange) =>
    [change.playlist_uuid, change.entity_type, change.entity_id].join(" ");
  for (const change of newChanges(call, "playlist items", changes, keyOf)) {
    const playlist = playlistsOf(call).get(change.playlist_uuid);
    if (!playlist || playlist.isDeleted) continue;
    const { entity_id: id, entity_type: type, added_at } = change;
    playlist.items = playlist.items.filter((item) => item.id !== id || item.type !== type);
    if (change.isAdded) playlist.items.push({ id, type, added_at });
  }
}

export const playlistActions: Actions = {
  "user-playlist": (call) => {
    const playlists = call.body.playlists as Fields;
    const items = call.body.items as Fields;
    savePlaylists(call, listOf(playlists, "changed"), listOf(playlists, "deleted"));
    saveItems(call, listOf(items, "added"), listOf(items, "removed"));
    const all = playlistsOf(call).all();
    return {
      data: {
        playlists: all
          .filter(({ isDeleted }) => !isDeleted)
          .map(({ isDeleted: _, ...playlist }) => playlist),
        deleted: all.filter(({ isDeleted }) => isDeleted).map(({ id }) => id),
      },
    };
  },
};
