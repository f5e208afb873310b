/*
 * Draws the header of the quiz tools: a back button and, once there is a tab to show, the tabs and
 * the play button. It keeps no state and reports presses to the page.
 */
import { Pressable } from "react-native";
import { HeaderBackButton, NavigationHeaderCore } from "@/core/ui/headers/NavigationHeader";
import { QVSvgPlay } from "@/core/ui/icons/QVSvgPlay";
import { useStyles, useTheme } from "@/core/ui/theme";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";
import { type QuizDevToolsTab, QuizDevToolsTabs } from "./QuizDevToolsTabs";

interface QuizEventsHeaderProps {
  events: readonly QuizEventType[];
  /** If undefined, the header only has a back button. */
  tab?: QuizDevToolsTab;
  onTabSet: (tab: QuizDevToolsTab) => void;
  /**
   * Not called while `events` is empty, because the button is disabled then.
   */
  onPlay: () => void;
}

/**
 * `tab` is compared with `undefined` because the search tab has the value 0, and a truthiness
 * check would hide the controls on that tab.
 */
export const QuizEventsHeader = ({ events, tab, onTabSet, onPlay }: QuizEventsHeaderProps) => {
  const styles = useStyles(QuizDevToolsStyles);
  const { colors } = useTheme();
  const isEmpty = events.length === 0;
  return (
    <NavigationHeaderCore>
      <HeaderBackButton />
      {tab !== undefined && (
        <>
          <QuizDevToolsTabs currentTab={tab} eventsCount={events.length} onTabPress={onTabSet} />
          <Pressable
            role="button"
            aria-label="Start the quiz"
            disabled={isEmpty}
            onPress={onPlay}
            style={styles.play}
          >
            <QVSvgPlay color={isEmpty ? colors.gray20 : colors.primary} style={styles.playIcon} />
          </Pressable>
        </>
      )}
    </NavigationHeaderCore>
  );
};
