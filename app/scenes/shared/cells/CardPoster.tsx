import type { StyleProp, ViewStyle } from "react-native";
import { PosterType } from "@/core/shared/PosterType";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import type { Entity } from "@/database/entities/Entity";
import { EntityPosterWithThumbnailEvent } from "../posters/EntityPosterWithThumbnailEvent";
import { PosterDifficulty, PosterDuration } from "../posters/PosterLabels";

interface CardPosterProps {
  entity: Entity;
  style: StyleProp<ViewStyle>;
  isLevelColored?: boolean;
}

/** The picture of an item, with its difficulty and length. */
export const CardPoster = ({ entity, style, isLevelColored }: CardPosterProps) => (
  <EntityPosterWithThumbnailEvent
    entity={entity}
    type={PosterType.big}
    shape={EmbedResponsiveStyles.SIZE_4_3}
    style={style}
  >
    <PosterDifficulty entity={entity} isColored={isLevelColored} />
    <PosterDuration entity={entity} />
  </EntityPosterWithThumbnailEvent>
);
