/*
 * Draws one tab for each entry of `tabs`, in the given order. The selection isn't kept here: a
 * press reports the new tab through `setTab`, and the mark moves once the parent passes that tab
 * back as `selectedTab`.
 */
import { Pressable, View } from "react-native";
import { TAB } from "@/content/vocabulary/InBetweenController";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";

interface TabsNavigationProps {
  tabs: readonly TAB[];
  selectedTab: TAB;
  setTab: (tab: TAB) => void;
}

/**
 * A tab without an entry here would have no title to draw, as there is no fallback. `_` is applied
 * during drawing, so the displayed text isn't fixed when the module loads.
 */
const TITLES = {
  [TAB.VOCAB]: uiText("Vocab"),
  [TAB.ADDED_VOCAB]: uiText("Added Vocab"),
  [TAB.DIALOGUE]: uiText("Dialogue"),
};

export const TabsNavigation = ({ tabs, selectedTab, setTab }: TabsNavigationProps) => {
  const styles = useStyles(TabsStyles);
  return (
    <View role="tablist" style={styles.tabs}>
      {tabs.map((tab) => {
        // Also guards the press: pressing the selected tab does nothing, so `setTab` is called
        // only for a real change.
        const isSelected = tab === selectedTab;
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={isSelected}
            onPress={() => !isSelected && setTab(tab)}
            style={styles.tab}
          >
            <FittedText
              text={_(TITLES[tab]).toUpperCase()}
              style={[styles.title, isSelected && styles.selected]}
            />
            {isSelected && <View style={styles.mark} />}
          </Pressable>
        );
      })}
    </View>
  );
};

/**
 * The mark is a triangle made of borders. The view has no size of its own, and its side borders
 * are transparent, so just the bottom border is visible: 16 wide, 8 high, pointing up.
 */
const MARK = 8;

const TabsStyles = createStyleSheet(({ colors, fonts }) => ({
  tabs: { flexDirection: "row", justifyContent: "center", backgroundColor: colors.background },
  tab: {
    minWidth: 100,
    minHeight: 48,
    flexShrink: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: { S_0: 8, L_744: 20 },
  },
  title: { color: colors.textSecondary, fontSize: fonts.size.s, fontWeight: fonts.weight.semiBold },
  selected: { color: colors.primarySupport },
  mark: {
    position: "absolute",
    bottom: 0,
    borderLeftWidth: MARK,
    borderRightWidth: MARK,
    borderBottomWidth: MARK,
    borderLeftColor: "transparent",
    borderRightColor: "transparent",
    borderBottomColor: colors.lightGray,
  },
}));
