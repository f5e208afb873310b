import type { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import type { Entity } from "@/database/entities/Entity";

/** One row of cards; it always has some. */
export interface ExploreSectionData {
  type: ExploreSectionDataType;
  /** Unique on its page. */
  key: string;
  title: string;
  entities: Entity[];
  /** What "See All" promises; cards that stand in sections above count, too. */
  itemsCount: number;
  /** The topic or the format. */
  value?: number;
}
