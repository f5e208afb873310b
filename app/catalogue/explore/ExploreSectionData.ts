import type { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import type { Entity } from "@/database/entities/Entity";

/** A row of cards on the Explore page or on My Content. */
export interface ExploreSectionData {
  type: ExploreSectionDataType;
  /** Unique among the sections of a page. */
  key: string;
  title: string;
  entities: Entity[];
  /** The number on the "See All" button. Includes items that are shown in earlier sections. */
  itemsCount: number;
  /** Only set for a topic or format: its ID. */
  value?: number;
}
