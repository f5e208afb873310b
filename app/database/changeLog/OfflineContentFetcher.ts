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

/**
 * Whether the edit adds a flashcard set to the favorites or a playlist, or removes it from there,
 * and the set has no server ID yet.
 */
const isListingNewSet = ({ id, type, entity_type }: OfflineListType) =>
  id >= FLASHCARD_ALIAS_TEMP_VALUE_MIN &&
  entity_type === entityKindNumber("flashcard") &&
  type !== "now-learning";

const LIST_COLUMNS = { type: "listtype", id: "obj_id", flag: "flag", date: "date" };
const PLAYLIST_COLUMNS = { ...LIST_COLUMNS, additional: "additional" };
const CONNECTION_COLUMNS = { type: "TYPE", object_id: "OBJ_ID", date: "DATE" };

/**
 * Reads the change log, and deletes changes that have been sent. Each instance only deletes rows
 * that it has read: what the learner changes during the request is sent with the next sync.
 */
export class OfflineContentFetcher {
  private readonly rows = new Map<string, OfflineListType[]>();
  private readonly connections = new Map<string, OfflineConnectionType[]>();

  constructor(private readonly database = CurrentDatabase) {}

  /**
   * Returns the edits to one `kind` of item, such as "content", optionally only those of one
   * `list`. With `isListKind`, returns the edits to one kind of list, such as "playlist-item".
   *
   * Edits that add a new flashcard set to a list are left out until the set has a server ID. If the
   * set is deleted before that, they are dropped.
   */
  async getContent(kind: string, isListKind = false, list?: string): Promise<OfflineListType[]> {
    const rows = await this.read(kind, isListKind, list);
    const newSets = new Set(await this.database.getColumn<number>(NEW_SETS));
    const due = rows.filter((row) => !isListingNewSet(row) || !newSets.has(row.id));
    this.rows.set(`${kind} ${isListKind}`, due);
    return due.filter((row) => !isListingNewSet(row));
  }

  /**
   * Returns the edits that the last `getContent` didn't return, because they are newer or their
   * flashcard set had no server ID. The server doesn't know them, so its response mustn't undo
   * them.
   */
  async getNewContent(kind: string, isListKind = false, list?: string): Promise<OfflineListType[]> {
    const known = new Set(
      this.rows.get(`${kind} ${isListKind}`)?.map((row) => JSON.stringify(row)),
    );
    const rows = await this.read(kind, isListKind, list);
    return rows.filter((row) => !known.has(JSON.stringify(row)));
  }

  /**
   * Deletes the edits that `getContent` has read. Sending an old edit again would undo what other
   * devices have changed since.
   */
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
