import { ContentFilterProgress, ContentFilterType } from "@/core/shared/contentFilters";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import type { EntityRowType } from "@/database/entities/EntityRowType";
import type { PlaylistType } from "@/database/playlists/PlaylistType";
import type { SqlInjector } from "@/database/queries/SQL";
import { FIELDS } from "@/database/schema/FIELDS";
import { taskQueue } from "@/platform/taskQueue";
import { filteredByProgress, filteredByType } from "../lists/listChoices";
import type { SQLEntityList } from "../lists/SQLEntityList";
import { MY_CONTENT_LISTS } from "../myContent/myContentLists";
import { FAVORITES_ID } from "./PlaylistManager";
import { playlistItems } from "./playlistItems";

const PAGE_SIZE = 20;

const { ADD_DATE, TYPE, ID } = FIELDS;
/** The position of an item. Unique, even if several items were added in the same second. */
const PLACE = `(IFNULL(${ADD_DATE}, 0), ${TYPE}, ${ID})`;

/** Loads the items of a playlist or of the favorites, page by page. */
export class PlaylistsItemsFetcher {
  private readonly inTurn = taskQueue();
  private last?: EntityRowType;

  /** On a page that stays open, identify the playlist by its UUID: a sync may change its ID. */
  constructor(
    private readonly playlist: PlaylistType["id" | "uuid"],
    private readonly typeFilter = ContentFilterType.ALL,
    private readonly progressFilter = ContentFilterProgress.ALL,
  ) {}

  /** Returns the query for all items, not only for one page. */
  getSQLBuilder(): SQLEntityList {
    const { isFavorites, playlist } = this;
    const list = isFavorites
      ? MY_CONTENT_LISTS[ExploreSectionDataType.FAVORITES]()
      : playlistItems(playlist);
    return list
      .injectSQL((query) => query.order(TYPE, !isFavorites).order(ID, !isFavorites))
      .injectSQL(filteredByProgress(this.progressFilter))
      .injectSQL(filteredByType(this.typeFilter));
  }

  getNext(): Promise<Entity[]> {
    return this.inTurn(async () => {
      const page = this.getSQLBuilder().injectSQL(this.nextPage);
      const rows = await CurrentDatabase.getList(page.toSqlString());
      this.last = rows.at(-1) ?? this.last;
      return EntityCreator.getListWithDatabaseData(rows);
    });
  }

  /**
   * Whether these are the favorites. They are sorted from newest to oldest, playlists from oldest
   * to newest.
   */
  private get isFavorites(): boolean {
    return this.playlist === FAVORITES_ID;
  }

  /** Selects the page after the last loaded row. An offset would be wrong after a removal. */
  private readonly nextPage: SqlInjector = (query) => {
    const { last } = this;
    if (last) {
      const isBehind = `${PLACE} ${this.isFavorites ? "<" : ">"} (?, ?, ?)`;
      query.where(isBehind, last[ADD_DATE] ?? 0, last[TYPE], last[ID]);
    }
    return query.limit(PAGE_SIZE);
  };
}
