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
  /** How large a picture is asked for. */
  type?: PosterType;
  /** Of the pair to which the item belongs, if that isn't the current one. */
  language?: Language;
  shape?: EmbedResponsiveStyles;
  style?: StyleProp<ViewStyle>;
  /** Loaded or failed. */
  onLoadEnd?: () => void;
  /** Lies over the picture, such as what `PosterLabels` has. */
  children?: ReactNode;
}

/** The lists that every learner has show how much is in them. */
const COUNTS: Partial<Record<EntityType, (data: SystemFlashcardsData) => number>> = {
  [EntityType.VOCAB]: (data) => data.vocabCount,
  [EntityType.ALREADY_KNOWN]: (data) => data.alreadyKnownCount,
  [EntityType.RFR]: (data) => data.rfrWordsCount + data.rfrCaptionsCount,
};

/** The picture of an item, wherever one is shown. */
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
