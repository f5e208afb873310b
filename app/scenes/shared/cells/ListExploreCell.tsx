import { memo } from "react";
import { View } from "react-native";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import { EntityProgressBadge } from "../progress/EntityProgressBadge";
import { QVProgressItem } from "../progress/QVProgressItem";
import { useEntityProgress } from "../progress/useEntityProgress";
import { CardPoster } from "./CardPoster";
import { CellCaption } from "./CellCaption";
import { cellName } from "./cellName";
import { useDetails } from "./useDetails";

interface ListExploreCellProps {
  entity: Entity;
  isFirst?: boolean;
  onPressed?: (tag: MediaTag) => void;
}

/** A card for an item, in a row that scrolls horizontally. */
export const ListExploreCell = memo(({ entity, isFirst, onPressed }: ListExploreCellProps) => {
  const styles = useStyles(ListExploreCellStyles);
  const progress = useEntityProgress(entity.getTag(true));
  const { poster, openDetails } = useDetails(entity);
  const press = () => {
    openDetails();
    onPressed?.(entity.getTag());
  };

  return (
    <Touchable
      role="button"
      aria-label={cellName(entity, progress)}
      delayPressIn={APP_CONFIG.app.limits.cell_touch_delay}
      onPress={press}
      style={[styles.card, isFirst && styles.firstCard]}
    >
      <View ref={poster} collapsable={false}>
        <CardPoster entity={entity} style={styles.poster} />
        <QVProgressItem entity={progress} style={styles.progress} />
        <EntityProgressBadge progress={progress} style={styles.badge} />
      </View>
      <CellCaption entity={entity} style={styles.caption} titleStyle={styles.title} />
    </Touchable>
  );
});

/** Also used by the placeholders for cards that are loading, so that they have the same size. */
export const ListExploreCellStyles = createStyleSheet(({ fonts }) => ({
  card: {
    width: { S_0: 170, L_744: 220, XXL_1024: 260 },
    marginLeft: { S_0: 6, L_744: 8, XXL_1024: 10 },
  },
  firstCard: { marginLeft: { S_0: 12, L_744: 16, XXL_1024: 20 } },
  poster: { borderRadius: { S_0: 10, L_744: 12 } },
  progress: {
    position: "absolute",
    bottom: { S_0: -3.5, L_744: -5, XXL_1024: -6 },
    height: { S_0: 7, L_744: 10, XXL_1024: 12 },
    marginBottom: 0,
    borderRadius: 6,
  },
  badge: {
    position: "absolute",
    bottom: { S_0: 10, L_744: 13, XXL_1024: 16 },
    left: { S_0: 7, L_744: 9, XXL_1024: 11 },
    width: { S_0: 24, L_744: 30, XXL_1024: 36 },
  },
  caption: { paddingTop: { S_0: 10, L_744: 13, XXL_1024: 16 } },
  title: { fontSize: fonts.size.m },
}));
