/*
 * Shows the events that were passed in the route parameters, as a page with a close button above
 * the list. `QuizDevToolsMapCell` turns the status of each event into a background and leaves the
 * rest to `EventCell`. Nothing can be changed here.
 */
import { FlashList } from "@shopify/flash-list";
import { Pressable, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { PAGES } from "@/core/routes/PAGES";
import { QVSvgCross } from "@/core/ui/icons/QVSvgCross";
import { type ColorName, useStyles, useTheme } from "@/core/ui/theme";
import { QuizEventStatus } from "@/quiz/events/QuizEventStatus";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { EventCell } from "./EventCell";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";

/**
 * Names of theme colors, so that the backgrounds follow the theme. A status without an entry keeps
 * the plain cell.
 */
const GROUNDS: Partial<Record<QuizEventStatus, ColorName>> = {
  [QuizEventStatus.ANSWERED_CORRECT]: "success",
  [QuizEventStatus.ANSWERED_DONT_KNOW]: "gray40",
  [QuizEventStatus.ANSWERED_INCORRECT]: "error",
  [QuizEventStatus.MARK_ALREADY_KNOWN]: "purple",
  [QuizEventStatus.INSERTED]: "primary80",
};

/** Lists the questions of the running quiz. Their colors show how they were answered. */
export const QuizDevToolsMap = () => {
  const styles = useStyles(QuizDevToolsStyles);
  const navigator = useAppNavigator<typeof PAGES.QUIZ.MAP>();
  return (
    <SafeAreaView style={styles.page}>
      <Pressable
        role="button"
        aria-label="Close"
        onPress={() => navigator.back()}
        style={styles.close}
      >
        <QVSvgCross style={styles.closeIcon} />
      </Pressable>
      <View style={styles.page}>
        <FlashList
          data={navigator.getRouteParam("events")}
          renderItem={({ item }) => <QuizDevToolsMapCell event={item} />}
        />
      </View>
    </SafeAreaView>
  );
};

/**
 * With a background, all texts get one color, including the section label, whose own color could
 * be unreadable there. For example, an event in the section `NEW` that was answered correctly
 * would have a "success" label on a "success" background. Without one, `EventCell` uses its usual
 * colors.
 */
const QuizDevToolsMapCell = ({ event }: { event: QuizEventType }) => {
  const { colors } = useTheme();
  const ground = GROUNDS[event.status];
  return ground ? (
    <EventCell
      event={event}
      style={{ backgroundColor: colors[ground] }}
      // Readable on all colors in `GROUNDS`, in both themes.
      color={colors.gray100}
    />
  ) : (
    <EventCell event={event} />
  );
};
