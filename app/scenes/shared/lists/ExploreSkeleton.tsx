/*
 * Draws placeholders for the sections of cards while they load. Header, card and caption reuse the
 * styles of the real components, so the content should replace them with little movement. The
 * local styles add the color and the sizes that real text and images would otherwise give.
 */
import { View } from "react-native";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { SKELETON_BORDER_RADIUS } from "@/core/shared/constants";
import { AnimationSkeleton } from "@/core/ui/animation/AnimationSkeleton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { CellCaptionStyles } from "../cells/CellCaption";
import { ListExploreCellStyles } from "../cells/ListExploreCell";
import { SectionHeaderStyles } from "./ExploreSectionHeaderCore";

/**
 * Each number serves only as a React key. Sections beyond the bottom of the page are cut off by
 * `overflow: "hidden"`.
 */
const SECTIONS = [0, 1, 2, 3, 4, 5];
const CARDS = [0, 1, 2, 3, 4];
const CARDS_ON_PHONES = 3;

/** Placeholders for sections that are loading. */
export const ExploreSkeleton = () => {
  const styles = useStyles(SkeletonStyles);
  const header = useStyles(SectionHeaderStyles);
  const card = useStyles(ListExploreCellStyles);
  const caption = useStyles(CellCaptionStyles);
  // Phones get the first three cards of each section and tablets all five, which makes 18 or 30
  // cards for the six sections.
  const cards = DeviceInfo.isTablet() ? CARDS : CARDS.slice(0, CARDS_ON_PHONES);

  return (
    <View aria-busy style={styles.sections}>
      <AnimationSkeleton>
        {SECTIONS.map((section) => (
          <View key={section} style={styles.section}>
            <View style={header.header}>
              <View style={[styles.box, styles.title]} />
            </View>
            <View style={styles.cards}>
              {cards.map((index) => (
                <View key={index} style={[card.card, index === 0 && card.firstCard]}>
                  <View style={[styles.box, styles.poster]} />
                  <View style={[caption.caption, card.caption]}>
                    <View style={[styles.box, caption.icon, styles.icon]} />
                    <View style={[styles.box, styles.cardTitle]} />
                  </View>
                </View>
              ))}
            </View>
          </View>
        ))}
      </AnimationSkeleton>
    </View>
  );
};

/**
 * `box` sets only the look, so each element that uses it needs a second style for its size. The
 * title is lower than the header row, whose own minimum height keeps the space.
 */
const SkeletonStyles = createStyleSheet(({ colors, fonts }) => ({
  sections: { flex: 1, overflow: "hidden" },
  section: { paddingBottom: 14 },
  cards: { flexDirection: "row" },
  box: { borderRadius: SKELETON_BORDER_RADIUS, backgroundColor: colors.progressBackground },
  title: { width: 120, height: fonts.size.xl },
  poster: { aspectRatio: 4 / 3 },
  icon: { aspectRatio: 1, borderRadius: 5 },
  cardTitle: { flex: 1, height: { S_0: 36, L_744: 44, XXL_1024: 56 } },
}));
