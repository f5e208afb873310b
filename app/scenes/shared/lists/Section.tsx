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
  /** What the button to the whole section promises. */
  count?: number;
  entities: readonly Entity[];
  onCellPressed?: (tag: MediaTag) => void;
}

/** A row of cards to be scrolled sideways. */
export const Section = memo((props: SectionProps) => {
  const { title, entities, count = entities.length, onSeeAll, onEdit, onCellPressed } = props;
  const styles = useStyles(SectionStyles);
  const row = useRef<ScrollView>(null);
  useMouseDrag(row);
  const { shown, scrolling } = useGrowingList(entities, {
    step: 4,
    horizontal: true,
    // A finger moves the row by no more at first, and then the next cards come.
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
  /** It keeps its height while cards appear. */
  section: { minHeight: { S_0: 200, L_744: 230, XXL_1024: 260 }, paddingBottom: 14 },
  cards: { paddingRight: { S_0: 10, L_744: 14, XXL_1024: 20 } },
}));
