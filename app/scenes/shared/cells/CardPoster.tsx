import type { StyleProp, ViewStyle } from "react-native";
import { PosterType } from "@/core/shared/PosterType";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import type { Entity } from "@/database/entities/Entity";
import { EntityPosterWithThumbnailEvent } from "../posters/EntityPosterWithThumbnailEvent";
import { PosterDifficulty, PosterDuration } from "../posters/PosterLabels";

/** The picture of an item with how hard and how long it is. */
export const CardPoster = ({ entity, style }: { entity: Entity; style: StyleProp<ViewStyle> }) => (
  <EntityPosterWithThumbnailEvent
    entity={entity}
    type={PosterType.big}
    shape={EmbedResponsiveStyles.SIZE_4_3}
    style={style}
  >
    <PosterDifficulty entity={entity} />
    <PosterDuration entity={entity} />
  </EntityPosterWithThumbnailEvent>
);
