import { FLASHCARD_ALIAS_TEMP_VALUE_MIN } from "@/core/shared/constants";
import { CurrentDatabase } from "../CurrentDatabase";
import { TABLES } from "../schema/TABLES";
import { DatabaseRemoveHelper } from "../writing/DatabaseRemoveHelper";
import {
  type OfflineConnectionType,
  type OfflineListType,
  SQLOfflineContentGetByType,
  SQLOfflineListGetByListType,
  SQLOfflineListGetByType,
} from "./changeLogQueries";
import { entityKindNumber } from "./entityKindNumbers";

const NEW_SETS = `SELECT pk FROM ${TABLES.FLASHCARD} WHERE pk >= ${FLASHCARD_ALIAS_TEMP_VALUE_MIN}`;

/** A set among the favourites or in a playlist that the server hasn't numbered yet. */
const isListingNewSet = ({ id, type, entity_type }: OfflineListType) =>
  id >= FLASHCARD_ALIAS_TEMP_VALUE_MIN &&
  entity_type === entityKindNumber("flashcard") &&
  type !== "now-learning";

const LIST_COLUMNS = { type: "listtype", id: "obj_id", flag: "flag", date: "date" };
const PLAYLIST_COLUMNS = { ...LIST_COLUMNS, additional: "additional" };
const CONNECTION_COLUMNS = { type: "TYPE", object_id: "OBJ_ID", date: "DATE" };

/**
 * Reads the change log and clears what has been sent. It clears only rows that this same object has
 * read: what the learner changes while the server is asked waits for the next exchange.
 */
export class OfflineContentFetcher {
  private readonly rows = new Map<string, OfflineListType[]>();
  private readonly connections = new Map<string, OfflineConnectionType[]>();

  constructor(private readonly database = CurrentDatabase) {}

  /**
   * Edits of one kind of item, or of one list ("playlist-item") with `isListKind`. A list names those
   * of the items' edits that are wanted. What lists a new set waits for the set's number; when the set
   * is gone before it has one, there is nothing to tell.
   */
  async getContent(kind: string, isListKind = false, list?: string): Promise<OfflineListType[]> {
    const rows = await this.read(kind, isListKind, list);
    const newSets = new Set(await this.database.getColumn<number>(NEW_SETS));
    const due = rows.filter((row) => !isListingNewSet(row) || !newSets.has(row.id));
    this.rows.set(`${kind} ${isListKind}`, due);
    return due.filter((row) => !isListingNewSet(row));
  }

  /**
   * What was edited since this object read the same edits, and what had to wait then: no answer of the
   * server may undo it.
   */
  async getNewContent(kind: string, isListKind = false, list?: string): Promise<OfflineListType[]> {
    const known = new Set(
      this.rows.get(`${kind} ${isListKind}`)?.map((row) => JSON.stringify(row)),
    );
    const rows = await this.read(kind, isListKind, list);
    return rows.filter((row) => !known.has(JSON.stringify(row)));
  }

  /** All at once: an old edit sent again would undo what other devices have changed since. */
  async clearContent(kind: string, isListKind = false): Promise<void> {
    const sent = this.rows.get(`${kind} ${isListKind}`) ?? [];
    const remover = new DatabaseRemoveHelper(await this.database.get());
    const ofPlaylists = sent.filter(({ additional }) => additional !== null);
    const others = sent.filter(({ additional }) => additional === null);
    const removeRows = <Key extends keyof OfflineListType>(
      columns: Record<Key, string>,
      rows: OfflineListType[],
    ) => remover.removeWithMap<Key>(TABLES.OFFLINE_LIST, columns, rows);
    await removeRows(PLAYLIST_COLUMNS, ofPlaylists);
    await removeRows(LIST_COLUMNS, others);
  }

  async getData(queue: string): Promise<OfflineConnectionType[]> {
    const query = new SQLOfflineContentGetByType(queue);
    const rows = await this.database.getList(query.toSqlString());
    this.connections.set(queue, rows);
    return rows;
  }

  async clearData(queue: string): Promise<void> {
    const sent = this.connections.get(queue) ?? [];
    const remover = new DatabaseRemoveHelper(await this.database.get());
    await remover.removeWithMap(TABLES.OFFLINE_CONNECTION, CONNECTION_COLUMNS, sent);
  }

  convertEntityTypeToNumber(kind: string): number {
    return entityKindNumber(kind);
  }

  private async read(kind: string, isListKind: boolean, list?: string): Promise<OfflineListType[]> {
    const query = isListKind
      ? new SQLOfflineListGetByListType(kind)
      : new SQLOfflineListGetByType(this.convertEntityTypeToNumber(kind));
    const rows = await this.database.getList(query.toSqlString());
    return list === undefined ? rows : rows.filter(({ type }) => type === list);
  }
}
