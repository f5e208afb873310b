import { StorageFactory } from "@/core/storage/StorageFactory";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import type { SimpleNamedObjectType } from "@/database/genres/SimpleNamedObjectType";
import { SqlGetFormats } from "@/database/genres/SqlGetFormats";
import { SqlGetTopics } from "@/database/genres/SqlGetTopics";
import { ApiAccessRecommended } from "./ApiAccessRecommended";

export type GenreKind = "topic" | "format";

/** They belong to the device: a sign-out leaves them. */
const KEYS: Record<GenreKind, string> = {
  topic: "userBrowseFilterTopics",
  format: "userBrowseFilterFormats",
};

const RECOMMENDED_CONTENTS = 8;

let instance: GenresLoader | undefined;

/** The ids that keys such as "topic_3" name. */
function idsOf(kind: GenreKind, keys: readonly string[]): number[] {
  return keys
    .map((key) => key.split("_"))
    .filter((parts) => parts.length === 2 && parts[0] === kind)
    .map(([, id]) => Number(id));
}

/** Topics and formats of the current language, and which of them the learner likes. */
export class GenresLoader {
  /** The most popular first. */
  allTopics: SimpleNamedObjectType[] = [];
  allFormats: SimpleNamedObjectType[] = [];
  private readonly subscribed: Partial<Record<GenreKind, number[]>> = {};

  static getInstance(): GenresLoader {
    instance ??= new GenresLoader();
    return instance;
  }

  async init(): Promise<void> {
    [this.allTopics, this.allFormats] = await Promise.all([
      CurrentDatabase.getList<SimpleNamedObjectType>(new SqlGetTopics().toSqlString()),
      CurrentDatabase.getList<SimpleNamedObjectType>(new SqlGetFormats().toSqlString()),
    ]);
  }

  /** Keys such as "topic_3", in the order in which the learner chose them. */
  async sendGenresToServer(
    keys: readonly string[],
  ): Promise<{ topics: number[]; formats: number[] }> {
    const topics = idsOf("topic", keys);
    const formats = idsOf("format", keys);
    GenresLoader.setSubscribedIDs("topic", topics);
    GenresLoader.setSubscribedIDs("format", formats);
    await ApiAccessRecommended.setFavoriteGenres(keys);
    return { topics, formats };
  }

  async getRecommendedEntities(): Promise<Entity[]> {
    const answer = await ApiAccessRecommended.getRecommendedContent(RECOMMENDED_CONTENTS);
    const contents = await new ContentFetcher().fetchContentByIDs(answer?.data ?? []);
    return EntityCreator.getListWithObjects(contents);
  }

  getSubscribedObjects(kind: GenreKind): SimpleNamedObjectType[] {
    const ids = GenresLoader.getSubscribedIDs(kind);
    return this.listOf(kind).filter(({ id }) => ids.includes(id));
  }

  getNotSubscribedObjects(kind: GenreKind): SimpleNamedObjectType[] {
    const ids = GenresLoader.getSubscribedIDs(kind);
    return this.listOf(kind).filter(({ id }) => !ids.includes(id));
  }

  getObjectTitle(kind: GenreKind, id: number): string | null {
    return this.listOf(kind).find((genre) => genre.id === id)?.name ?? null;
  }

  static getSubscribedIDs(kind: GenreKind): number[] {
    const { subscribed } = GenresLoader.getInstance();
    subscribed[kind] ??= StorageFactory.getDefault().getAny<number[]>(KEYS[kind], []);
    return subscribed[kind];
  }

  static setSubscribedIDs(kind: GenreKind, ids: readonly number[]): void {
    GenresLoader.getInstance().subscribed[kind] = [...ids];
    StorageFactory.getDefault().setAny(KEYS[kind], ids);
  }

  /** The learner has chosen topics and formats in the filter of the explore page. */
  static updateSubscribedGenres(): void {
    const { topics, formats } = ExploreFilterStore.getState().filters;
    GenresLoader.setSubscribedIDs("topic", topics);
    GenresLoader.setSubscribedIDs("format", formats);
  }

  private listOf(kind: GenreKind): SimpleNamedObjectType[] {
    return kind === "topic" ? this.allTopics : this.allFormats;
  }
}
