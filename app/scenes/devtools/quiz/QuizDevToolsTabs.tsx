/*
 * Draws the two tabs of the quiz tools, with the number of chosen events on the second. The
 * current tab is kept by the page.
 */
import { Text, View } from "react-native";
import { useStyles } from "@/core/ui/theme";
import { ChoiceButton } from "./ChoiceButton";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";

export enum QuizDevToolsTab {
  /**
   * Its value is 0, so check for a missing tab with `undefined`, not by truthiness.
   */
  SEARCH,
  EVENTS,
}

interface QuizDevToolsTabsProps {
  currentTab: QuizDevToolsTab;
  eventsCount: number;
  onTabPress: (tab: QuizDevToolsTab) => void;
}

export const QuizDevToolsTabs = ({
  currentTab,
  eventsCount,
  onTabPress,
}: QuizDevToolsTabsProps) => {
  const styles = useStyles(QuizDevToolsStyles);
  const propsOf = (tab: QuizDevToolsTab) => ({
    isChosen: tab === currentTab,
    onPress: () => onTabPress(tab),
  });
  // The badge is left out at 0. The comparison matters: a bare `eventsCount &&` would yield the
  // number 0, which React Native can't draw outside a `Text`.
  return (
    <View role="tablist" style={styles.choices}>
      <ChoiceButton title="Search" {...propsOf(QuizDevToolsTab.SEARCH)} />
      <View>
        <ChoiceButton title="Events" {...propsOf(QuizDevToolsTab.EVENTS)} />
        {eventsCount > 0 && (
          <View style={styles.badge}>
            <Text style={styles.badgeText}>{eventsCount}</Text>
          </View>
        )}
      </View>
    </View>
  );
};
