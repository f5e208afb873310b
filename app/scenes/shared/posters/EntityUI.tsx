/*
 * Chooses the small icons that describe an item. `ContentIcon` looks up the item's type in a
 * table, and `DifficultyIcon` passes the item's level on to `QVSvgLevel`. Both render nothing if
 * there is no fitting icon, so callers needn't check first.
 */
import type { ComponentType } from "react";
import type { StyleProp } from "react-native";
import { EntityType } from "@/core/shared/EntityType";
import type { IconStyle } from "@/core/ui/icons/IconFrame";
import type { KindIconProps } from "@/core/ui/icons/KindTile";
import { QVSvgAudio, QVSvgAudioType } from "@/core/ui/icons/QVSvgAudio";
import { QVSvgCourse } from "@/core/ui/icons/QVSvgCourse";
import { QVSvgFlashcards } from "@/core/ui/icons/QVSvgFlashcards";
import { QVSvgVideo } from "@/core/ui/icons/QVSvgVideo";
import type { Entity } from "@/database/entities/Entity";
import { QVSvgLevel } from "../icons/QVSvgLevel";

/**
 * Translates the `isWithWhiteBorder` flag, which the table's icons share, into the `type` that
 * `QVSvgAudio` expects.
 */
const AudioIcon = ({ isWithWhiteBorder, ...icon }: KindIconProps) => (
  <QVSvgAudio
    {...icon}
    type={isWithWhiteBorder ? QVSvgAudioType.WITH_WHITE_BORDER : QVSvgAudioType.RECTANGLE}
  />
);

/**
 * Partial, so a type without an entry is allowed and gets no icon.
 */
const KIND_ICONS: Partial<Record<EntityType, ComponentType<KindIconProps>>> = {
  [EntityType.VIDEO]: QVSvgVideo,
  [EntityType.AUDIO]: AudioIcon,
  [EntityType.COURSE]: QVSvgCourse,
  [EntityType.PLAYLIST]: QVSvgCourse,
  [EntityType.FLASHCARD]: QVSvgFlashcards,
  [EntityType.ALREADY_KNOWN]: QVSvgFlashcards,
  [EntityType.RFR]: QVSvgFlashcards,
  [EntityType.VOCAB]: QVSvgFlashcards,
};

interface EntityIconProps {
  entity: Entity;
  style?: StyleProp<IconStyle>;
}

/** An icon for the type of an item: video, audio, course, playlist or word list. */
export const ContentIcon = ({
  entity,
  ...icon
}: EntityIconProps & { isWithWhiteBorder?: boolean }) => {
  // The capital letter matters: JSX would take a lower-case name for a built-in element.
  const Icon = KIND_ICONS[entity.type];
  return Icon ? <Icon {...icon} /> : null;
};

/** Shows the difficulty of an item as one to three bars. */
export const DifficultyIcon = ({
  entity,
  style,
  colored = true,
}: EntityIconProps & { colored?: boolean }) => {
  const level = entity.getDifficulty();
  // Levels 1 to 6 are drawn. A missing level, 0 or 7 shows no icon.
  if (!level || level > 6) return null;
  return (
    <QVSvgLevel
      level={level}
      style={style}
      colored={colored}
      backgroundColor="#E6E6E6"
      opacity={0.45}
    />
  );
};
