import type { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import type { Entity } from "@/database/entities/Entity";

/** A row of cards, which is never empty. */
export interface ExploreSectionData {
  type: ExploreSectionDataType;
  /** Unique on its page. */
  key: string;
  title: string;
  entities: Entity[];
  /** The number next to the title. Includes items that are shown in earlier sections. */
  itemsCount: number;
  /** ID of the topic or format. */
  value?: number;
}
