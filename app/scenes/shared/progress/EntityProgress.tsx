import { memo } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import type { Entity } from "@/database/entities/Entity";
import { QVProgressItem } from "./QVProgressItem";
import { useEntityProgress } from "./useEntityProgress";

interface EntityProgressProps {
  entity?: Entity;
  style?: StyleProp<ViewStyle>;
}

/** The bar of one item. Lists that are never learned as a whole have none. */
export const EntityProgress = memo(({ entity, style }: EntityProgressProps) => (
  <QVProgressItem entity={useEntityProgress(entity?.getTag(true))} style={style} />
));
