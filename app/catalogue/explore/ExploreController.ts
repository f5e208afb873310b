import { ErrorManager } from "@/api/ErrorManager";
import { type GenreKind, GenresLoader } from "@/auth/genres/GenresLoader";
import { EntityType } from "@/core/shared/EntityType";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { LogTag } from "@/core/shared/LogTag";
import type { ExploreFilters } from "@/core/stores/ExploreFilterStore";
import type { Entity } from "@/database/entities/Entity";
import type { SqlInjector } from "@/database/queries/SQL";
import { _ } from "@/i18n/_";
import {
  filteredByLevels,
  filteredByProgress,
  sortedBy,
  sortedFromLevel,
} from "../lists/listChoices";
import { loadEntities } from "../lists/loadEntities";
import { Catalogue } from "./Catalogue";
import type { ExploreSectionData } from "./ExploreSectionData";
import { EXPLORE_LISTS } from "./exploreLists";

const { LAST, VIDEO, AUDIO, FLASHCARDS } = ExploreSectionDataType;

/** The filters and the sort order that the learner has chosen. */
export interface ExploreChoices
  extends Pick<ExploreFilters, "difficulty" | "progress" | "sorting"> {
  /** The learner's own level. */
  level: number;
}

interface GenreSections {
  kind: GenreKind;
  isFollowed: boolean;
  type: ExploreSectionDataType;
}

/** The sections for topics and formats, in the order in which the page shows them. */
const GENRE_SECTIONS: readonly GenreSections[] = [
  { kind: "topic", isFollowed: true, type: ExploreSectionDataType.SUBSCRIBED_TOPIC },
  { kind: "format", isFollowed: true, type: ExploreSectionDataType.SUBSCRIBED_FORMAT },
  { kind: "topic", isFollowed: false, type: ExploreSectionDataType.NOT_SUBSCRIBED_TOPIC },
  { kind: "format", isFollowed: false, type: ExploreSectionDataType.NOT_SUBSCRIBED_FORMAT },
];

/** Loads the sections of the Explore page. */
export class ExploreController {
  private readonly choices: readonly SqlInjector[];
  /** The level of the newest items. Undefined if the learner has filtered by levels. */
  private readonly level: number | undefined;

  constructor({ difficulty, progress, sorting, level }: ExploreChoices) {
    this.level = difficulty.length > 0 ? undefined : level;
    this.choices = [
      filteredByProgress(progress),
      filteredByLevels(difficulty),
      ...(level ? [sortedFromLevel(level)] : []),
      sortedBy(sorting),
    ];
  }

  /** Loads the full list of a section, including items that the page shows in earlier sections. */
  async loadSection(type: ExploreSectionDataType, id?: number): Promise<Entity[]> {
    const list = EXPLORE_LISTS[type]?.({ id, level: this.level });
    return list ? loadEntities(list, this.choices) : [];
  }

  /** Loads the first section of the page, which takes much less time than the others. */
  async loadFirstSection(): Promise<ExploreSectionData> {
    return newestSection(await this.loadSection(LAST));
  }

  /**
   * Loads all sections that have items. Those of topics and formats leave out items that are shown
   * in earlier sections. Pass the first section if it has already been loaded.
   */
  async loadAllSections(first?: ExploreSectionData): Promise<ExploreSectionData[]> {
    const [newest, catalogue, flashcards] = await Promise.all([
      first?.entities ?? this.loadSection(LAST),
      Catalogue.load(this.choices),
      this.loadFlashcards(),
    ]);
    const shown = new Set<number | undefined>();
    const takeNew = (entities: Entity[]) => {
      const unseen = entities.filter(({ content }) => !shown.has(content?.id));
      for (const { content } of unseen) shown.add(content?.id);
      return unseen;
    };
    const ofType = (type: EntityType) =>
      catalogue.entities.filter((entity) => entity.type === type);

    return [
      newestSection(takeNew(newest)),
      ...genreSections(catalogue, takeNew),
      wholeSection(VIDEO, _("All Videos"), ofType(EntityType.VIDEO)),
      wholeSection(AUDIO, _("All Audios"), ofType(EntityType.AUDIO)),
      wholeSection(FLASHCARDS, _("All Flashcards"), flashcards),
    ].filter(({ entities }) => entities.length > 0);
  }

  /** Returns an empty list if loading fails, so that the page still shows the other sections. */
  private async loadFlashcards(): Promise<Entity[]> {
    try {
      return await this.loadSection(FLASHCARDS);
    } catch (error) {
      new ErrorManager(error).log([LogTag.EXPLORE]);
      return [];
    }
  }
}

const newestSection = (entities: Entity[]): ExploreSectionData => ({
  ...wholeSection(LAST, _("Most Recent"), entities),
  key: "recent",
});

function genreSections(
  catalogue: Catalogue,
  takeNew: (entities: Entity[]) => Entity[],
): ExploreSectionData[] {
  const loader = GenresLoader.getInstance();
  return GENRE_SECTIONS.flatMap(({ kind, isFollowed, type }) => {
    const genres = isFollowed
      ? loader.getSubscribedObjects(kind)
      : loader.getNotSubscribedObjects(kind);
    return genres.map(({ id, name }) => {
      const entities = catalogue.ofGenre(kind, id);
      return {
        type,
        key: `${kind}_${id}`,
        title: name,
        entities: takeNew(entities),
        itemsCount: entities.length,
        value: id,
      };
    });
  });
}

const wholeSection = (
  type: ExploreSectionDataType,
  title: string,
  entities: Entity[],
): ExploreSectionData => ({ type, key: type, title, entities, itemsCount: entities.length });
