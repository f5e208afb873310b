import { LONG_TIMEOUT } from "@/api/ApiRequest";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import {
  type SimpleNamedObjectType,
  SqlGetFormats,
  SqlGetTopics,
} from "@/database/genres/genreQueries";
import { accessRequest } from "@/sync/requests/accessRequest";

export type GenreKind = "topic" | "format";

/**
 * The properties of `GenresLoader` and the storage key for each kind of genre. The chosen genres
 * stay in the storage after a sign-out.
 */
const PLACES = {
  topic: {
    all: "allTopics",
    subscribed: "subscribedTopicIds",
    storageKey: "userBrowseFilterTopics",
  },
  format: {
    all: "allFormats",
    subscribed: "subscribedFormatIds",
    storageKey: "userBrowseFilterFormats",
  },
} as const;

const RECOMMENDED_CONTENTS = 8;

let instance: GenresLoader | undefined;

/** Returns the IDs in the keys of this kind, such as 3 for "topic_3". */
function idsOf(kind: GenreKind, keys: readonly string[]): number[] {
  return keys
    .map((key) => key.split("_"))
    .filter((parts) => parts.length === 2 && parts[0] === kind)
    .map(([, id]) => Number(id));
}

/** The topics and formats of the current language, and those that the learner has chosen. */
export class GenresLoader {
  /** Sorted by popularity. */
  allTopics: SimpleNamedObjectType[] = [];
  allFormats: SimpleNamedObjectType[] = [];
  subscribedTopicIds: readonly number[] | undefined;
  subscribedFormatIds: readonly number[] | undefined;

  static getInstance(): GenresLoader {
    instance ??= new GenresLoader();
    return instance;
  }

  async init(): Promise<void> {
    [this.allTopics, this.allFormats] = await Promise.all([
      CurrentDatabase.getList(new SqlGetTopics().toSqlString()),
      CurrentDatabase.getList(new SqlGetFormats().toSqlString()),
    ]);
    this.subscribedTopicIds = GenresLoader.getSubscribedIDs("topic");
    this.subscribedFormatIds = GenresLoader.getSubscribedIDs("format");
  }

  /** Saves the chosen genres and sends them to the server. Their keys look like "topic_3". */
  async sendGenresToServer(
    keys: readonly string[],
  ): Promise<{ topics: number[]; formats: number[] }> {
    const topics = idsOf("topic", keys);
    const formats = idsOf("format", keys);
    GenresLoader.setSubscribedIDs("topic", topics);
    GenresLoader.setSubscribedIDs("format", formats);
    await accessRequest("set-favorite-genres", { genres: keys }).runWithTimeout(LONG_TIMEOUT);
    return { topics, formats };
  }

  async getRecommendedEntities(): Promise<Entity[]> {
    const limit = RECOMMENDED_CONTENTS;
    const response = await accessRequest<{ data: number[] }>("get-recommended-content", {
      limit,
    }).runWithTimeout();
    const contents = await new ContentFetcher().fetchContentByIDs(response?.data ?? []);
    return EntityCreator.getListWithObjects(contents);
  }

  getSubscribedObjects(kind: GenreKind): SimpleNamedObjectType[] {
    const ids = GenresLoader.getSubscribedIDs(kind);
    return this[PLACES[kind].all].filter(({ id }) => ids.includes(id));
  }

  getNotSubscribedObjects(kind: GenreKind): SimpleNamedObjectType[] {
    const ids = GenresLoader.getSubscribedIDs(kind);
    return this[PLACES[kind].all].filter(({ id }) => !ids.includes(id));
  }

  getObjectTitle(kind: GenreKind, id: number): string | null {
    return this[PLACES[kind].all].find((genre) => genre.id === id)?.name ?? null;
  }

  static getSubscribedIDs(kind: GenreKind): readonly number[] {
    const { subscribed, storageKey } = PLACES[kind];
    return (
      GenresLoader.getInstance()[subscribed] ??
      StorageFactory.getDefault().getAny<number[]>(storageKey, [])
    );
  }

  static setSubscribedIDs(kind: GenreKind, ids: readonly number[]): void {
    const { subscribed, storageKey } = PLACES[kind];
    GenresLoader.getInstance()[subscribed] = ids;
    StorageFactory.getDefault().setAny(storageKey, ids);
  }

  /** Saves the topics and formats that the learner has chosen in the filter of the explore page. */
  static updateSubscribedGenres(): void {
    const { topics, formats } = ExploreFilterStore.getState().filters;
    GenresLoader.setSubscribedIDs("topic", topics);
    GenresLoader.setSubscribedIDs("format", formats);
  }
}
