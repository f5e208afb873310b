import { memo, useRef } from "react";
import { ScrollView, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import { ListExploreCell } from "../cells/ListExploreCell";
import { ExploreSectionHeaderCore, type SectionActions } from "./ExploreSectionHeaderCore";
import { useGrowingList } from "./useGrowingList";
import { useMouseDrag } from "./useMouseDrag";

interface SectionProps extends SectionActions {
  title: string;
  /** The number on the "See All" button. Defaults to the number of `entities`. */
  count?: number;
  entities: readonly Entity[];
  onCellPressed?: (tag: MediaTag) => void;
}

/** A title and a row of cards that scrolls horizontally. */
export const Section = memo((props: SectionProps) => {
  const { title, entities, count = entities.length, onSeeAll, onEdit, onCellPressed } = props;
  const styles = useStyles(SectionStyles);
  const row = useRef<ScrollView>(null);
  useMouseDrag(row);
  const { shown, scrolling } = useGrowingList(entities, {
    step: 4,
    horizontal: true,
    // Enough for the first swipe, during which the next cards are added.
    ahead: 0.75,
  });
  if (entities.length === 0) return null;

  return (
    <View style={styles.section}>
      <ExploreSectionHeaderCore title={title} count={count} onSeeAll={onSeeAll} onEdit={onEdit} />
      <ScrollView
        {...scrolling}
        ref={row}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      >
        {shown.map((entity, index) => (
          <ListExploreCell
            key={entity.getTag()}
            entity={entity}
            isFirst={index === 0}
            onPressed={onCellPressed}
          />
        ))}
      </ScrollView>
    </View>
  );
});

const SectionStyles = createStyleSheet(() => ({
  /** Keeps the height of the section from changing while cards are added. */
  section: { minHeight: { S_0: 200, L_744: 230, XXL_1024: 260 }, paddingBottom: 14 },
  cards: { paddingRight: { S_0: 10, L_744: 14, XXL_1024: 20 } },
}));
