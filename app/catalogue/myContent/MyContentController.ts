import { ErrorManager } from "@/api/ErrorManager";
import type { ContentFilterProgress } from "@/core/shared/contentFilters";
import { EntityType } from "@/core/shared/EntityType";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { LogTag } from "@/core/shared/LogTag";
import type { Entity } from "@/database/entities/Entity";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import type { ExploreSectionData } from "../explore/ExploreSectionData";
import { filteredByProgress, sortedFromLevel } from "../lists/listChoices";
import { loadEntities } from "../lists/loadEntities";
import { MY_CONTENT_LISTS } from "./myContentLists";

export type MyContentSection = keyof typeof MY_CONTENT_LISTS;

export interface MyContentSectionData extends ExploreSectionData {
  type: MyContentSection;
}

/** The sections, in the order in which the page shows them. */
const SECTION_TITLES: readonly (readonly [type: MyContentSection, title: string])[] = [
  [ExploreSectionDataType.RECENT, uiText("Recently Used")],
  [ExploreSectionDataType.FAVORITES, uiText("Favorites")],
  [ExploreSectionDataType.MY_FLASHCARDS, uiText("My Flashcards")],
  [ExploreSectionDataType.MY_PLAYLISTS, uiText("My Playlists")],
  [ExploreSectionDataType.DOWNLOADED, uiText("Downloaded")],
];

/** Own sets can't be removed from the recently used items, which always include them. */
export const isRemovable = (type: MyContentSection, entity: Entity): boolean =>
  type !== ExploreSectionDataType.RECENT || entity.type !== EntityType.FLASHCARD;

/** Loads the sections of the My Content page. */
export class MyContentController {
  constructor(
    private readonly progress: ContentFilterProgress,
    /** The learner's own level. */
    private readonly level: number,
  ) {}

  loadSection(type: MyContentSection): Promise<Entity[]> {
    const choices = [filteredByProgress(this.progress), sortedFromLevel(this.level)];
    return loadEntities(MY_CONTENT_LISTS[type](), choices);
  }

  /** Leaves out empty sections. */
  async loadAllSections(): Promise<MyContentSectionData[]> {
    const sections = await Promise.all(
      SECTION_TITLES.map(async ([type, title]) => {
        const entities = await this.loadOrLeaveOut(type);
        return { type, key: type, title: _(title), entities, itemsCount: entities.length };
      }),
    );
    return sections.filter(({ itemsCount }) => itemsCount > 0);
  }

  /** Returns an empty list if loading fails, so that the page still shows the other sections. */
  private async loadOrLeaveOut(type: MyContentSection): Promise<Entity[]> {
    try {
      return await this.loadSection(type);
    } catch (error) {
      new ErrorManager(error).log([LogTag.EXPLORE]);
      return [];
    }
  }
}
