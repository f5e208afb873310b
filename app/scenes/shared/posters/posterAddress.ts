import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { DefaultApiUrlBuilder } from "@/api/DefaultApiUrlBuilder";
import { EntityType } from "@/core/shared/EntityType";
import { PosterType } from "@/core/shared/PosterType";
import type { Language } from "@/i18n/Language";

/** The server's names for the types of items. */
const KINDS: Partial<Record<EntityType, string>> = {
  [EntityType.VIDEO]: "content",
  [EntityType.AUDIO]: "content",
  [EntityType.FLASHCARD]: "deck",
  [EntityType.COURSE]: "course",
};

interface Pictured {
  type: EntityType;
  getId(): number;
}

/** Returns the URL of an item's picture. `language` defaults to the current one. */
export const posterAddress = (
  entity: Pictured,
  type = PosterType.small,
  language?: Language,
): string =>
  new DefaultApiUrlBuilder("get-poster", language)
    .setPoint(ApiUrlPoint.FREE)
    .setParams({
      id: entity.getId(),
      type: KINDS[entity.type],
      "size-type": type === PosterType.big ? "ipad-big" : "iphone-big",
    })
    .toString();
