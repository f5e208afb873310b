/*
 * Maps the properties of `PlaylistType` to column expressions of the playlist alias, so that a
 * query which adds these fields returns rows in the shape of that type.
 */
import { LabelledFields, textField } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import { VALUES } from "../schema/VALUES";
import type { PlaylistType } from "./PlaylistType";

const { PLAYLIST } = ALIAS;

const FIELDS: Record<keyof PlaylistType, string> = {
  id: PLAYLIST.ID,
  title: PLAYLIST.TITLE,
  uuid: PLAYLIST.UUID,
  created: PLAYLIST.CREATED,
  itemsCount: PLAYLIST.ITEMS_COUNT,
  entityType: textField(VALUES.PLAYLIST),
};

export class PlaylistSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
