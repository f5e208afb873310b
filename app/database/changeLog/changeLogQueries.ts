import { LabelledFields, SQL } from "../queries/SQL";
import { SQLInserter, SQLInserterDuplicateBehavior } from "../queries/SQLInserter";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { PLAYLIST_ITEM_LIST } from "./entityKindNumbers";

const { OFFLINE_CONNECTION, OFFLINE_LIST } = ALIAS;

/** An edit of one of the learner's lists, as the server receives it. */
export interface OfflineListType {
  /** The list: "favorite", "now-learning", "playlist" or "playlist-item". */
  type: string;
  id: number;
  /** The kind of item, as a number from `entityKindNumber`. */
  entity_type: number;
  /**
   * The playlist's UUID, or the definitions that were added to or removed from a flashcard set:
   * "[12,7]".
   */
  additional: string | null;
  /** 1 when something was added, 0 when it was removed. */
  flag: number;
  /** Seconds since the epoch. */
  date: number;
}

const OFFLINE_LIST_FIELDS: Record<keyof OfflineListType, string> = {
  type: OFFLINE_LIST.TYPE,
  id: OFFLINE_LIST.OBJECT_ID,
  entity_type: OFFLINE_LIST.ENTITY_TYPE,
  additional: OFFLINE_LIST.ADDITIONAL,
  flag: OFFLINE_LIST.FLAG,
  date: OFFLINE_LIST.DATE,
};

export class OfflineListSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(OFFLINE_LIST_FIELDS);
  }
}

/**
 * The edits to one kind of item. Leaves out changes to the items of playlists, which are sent with
 * the playlists.
 */
export class SQLOfflineListGetByType extends SQL<OfflineListType> {
  constructor(private readonly kindNumber: number) {
    super();
  }

  override getSQL() {
    const { TABLE, ENTITY_TYPE, TYPE } = OFFLINE_LIST;
    const query = this.createSQL()
      .from(TABLES.OFFLINE_LIST, TABLE)
      .where(`${ENTITY_TYPE} = ?`, this.kindNumber)
      .where(`${TYPE} <> ?`, PLAYLIST_ITEM_LIST);
    return new OfflineListSqlFieldWrapper().addFields(query);
  }
}

/** The edits of one list, such as "playlist-item". */
export class SQLOfflineListGetByListType extends SQL<OfflineListType> {
  constructor(private readonly listKind: string) {
    super();
  }

  override getSQL() {
    const query = this.createSQL()
      .from(TABLES.OFFLINE_LIST, OFFLINE_LIST.TABLE)
      .where(`${OFFLINE_LIST.TYPE} = ?`, this.listKind);
    return new OfflineListSqlFieldWrapper().addFields(query);
  }
}

/** An object whose current state has to be sent to the server. */
export interface OfflineConnectionType {
  /** The queue, such as "contentStatus". */
  type: string;
  object_id: number;
  date: number;
}

const OFFLINE_CONNECTION_FIELDS: Record<keyof OfflineConnectionType, string> = {
  type: OFFLINE_CONNECTION.TYPE,
  object_id: OFFLINE_CONNECTION.OBJECT_ID,
  date: OFFLINE_CONNECTION.DATE,
};

export class OfflineConnectionSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(OFFLINE_CONNECTION_FIELDS);
  }
}

export class SQLOfflineContentGetByType extends SQL<OfflineConnectionType> {
  constructor(private readonly queue: string) {
    super();
  }

  override getSQL() {
    const query = this.createSQL()
      .from(TABLES.OFFLINE_CONNECTION, OFFLINE_CONNECTION.TABLE)
      .where(`${OFFLINE_CONNECTION.TYPE} = ?`, this.queue);
    return new OfflineConnectionSqlFieldWrapper().addFields(query);
  }
}

/** Adds an object to a queue. If it is already there, only its date is updated. */
export class SQLAddOfflineConnectionRecord extends SQLInserter {
  constructor(
    private readonly objectId: number,
    private readonly date: number,
    private readonly queue: string,
  ) {
    super();
  }

  override getInsertSQL() {
    return this.createSQL(SQLInserterDuplicateBehavior.REPLACE)
      .into(TABLES.OFFLINE_CONNECTION)
      .setFields({ DATE: this.date, OBJ_ID: this.objectId, TYPE: this.queue });
  }
}
