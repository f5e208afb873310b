import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { useStore } from "zustand";
import { EntityType } from "@/core/shared/EntityType";
import type { PosterType } from "@/core/shared/PosterType";
import {
  type SystemFlashcardsData,
  SystemFlashcardsStore,
} from "@/core/stores/SystemFlashcardsStore";
import type { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import type { Entity } from "@/database/entities/Entity";
import type { Language } from "@/i18n/Language";
import { EntityPicture } from "./EntityPicture";
import { NumericalPoster } from "./NumericalPoster";
import { PlaylistPoster } from "./PlaylistPoster";
import { posterAddress } from "./posterAddress";

export interface EntityPosterProps {
  entity: Entity;
  /** The size of the picture to request. */
  type?: PosterType;
  /** The item's language pair, if it isn't the current one. */
  language?: Language;
  shape?: EmbedResponsiveStyles;
  style?: StyleProp<ViewStyle>;
  /** Called when the picture has loaded or failed to load. */
  onLoadEnd?: () => void;
  /** Rendered on top of the picture, such as the labels in `PosterLabels`. */
  children?: ReactNode;
}

/**
 * The lists that every learner has, such as the vocabulary, show their size instead of a picture.
 */
const COUNTS: Partial<Record<EntityType, (data: SystemFlashcardsData) => number>> = {
  [EntityType.VOCAB]: (data) => data.vocabCount,
  [EntityType.ALREADY_KNOWN]: (data) => data.alreadyKnownCount,
  [EntityType.RFR]: (data) => data.rfrWordsCount + data.rfrCaptionsCount,
};

/** The picture of any kind of item. */
export const EntityPoster = ({ type, language, ...poster }: EntityPosterProps) => {
  const { entity, style } = poster;
  const countIn = COUNTS[entity.type];
  if (countIn) return <CountPoster countIn={countIn} style={style} />;
  if (entity.type === EntityType.PLAYLIST) return <PlaylistPoster {...poster} />;
  return <EntityPicture {...poster} url={posterAddress(entity, type, language)} />;
};

interface CountPosterProps {
  countIn: (data: SystemFlashcardsData) => number;
  style?: StyleProp<ViewStyle>;
}

const CountPoster = ({ countIn, style }: CountPosterProps) => {
  const count = useStore(SystemFlashcardsStore, ({ data }) => countIn(data));
  return <NumericalPoster count={count} style={style} />;
};
