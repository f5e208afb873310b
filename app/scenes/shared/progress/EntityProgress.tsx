import { memo } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import type { Entity } from "@/database/entities/Entity";
import { QVProgressItem } from "./QVProgressItem";
import { useEntityProgress } from "./useEntityProgress";

interface EntityProgressProps {
  entity?: Entity;
  style?: StyleProp<ViewStyle>;
}

/**
 * The progress bar of an item. Renders nothing for lists that have no progress, such as the
 * vocabulary.
 */
export const EntityProgress = memo(({ entity, style }: EntityProgressProps) => (
  <QVProgressItem entity={useEntityProgress(entity?.getTag(true))} style={style} />
));
