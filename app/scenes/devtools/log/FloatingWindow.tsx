/*
 * Draws the log window, either open with a few lines and its buttons or minimized to a small
 * button. `useDragging` supplies the position of the open window, and `usePages` cuts the visible
 * lines out of `logs`. Both keep their state here, above the choice between the two forms, so
 * minimizing the window loses neither its place nor the scroll position. Closing and clearing are
 * left to the caller.
 */
import { setStringAsync } from "expo-clipboard";
import { useState } from "react";
import { Pressable, Text, useWindowDimensions, View } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { createStyleSheet, shadowMixin, useStyles } from "@/core/ui/theme";
import { useDragging } from "./useDragging";

interface FloatingWindowProps {
  /**
   * Pass a new array when the lines change. `usePages` compares arrays by identity, so lines added
   * to the same array wouldn't scroll the window to the end.
   */
  logs: readonly string[];
  onClose: () => void;
  clearLogs: () => void;
  /** The number of lines that are shown at a time. */
  batchToShow?: number;
}

/**
 * Used both for the style and for the limits of dragging. If the two differed, the window could
 * leave the screen at the right or stop too early.
 */
const WIDTH = 300;
/**
 * The button is 50 high, so 60 from the bottom leaves a gap of 10. On a screen 800 high, its top
 * is at 740.
 */
const MINIMIZED = { left: 10, fromBottom: 60 };

export const FloatingWindow = ({ logs, batchToShow = 10, ...actions }: FloatingWindowProps) => {
  const styles = useStyles(FloatingWindowStyles);
  const { height } = useWindowDimensions();
  const [isMinimized, setIsMinimized] = useState(false);
  const { position, panHandlers } = useDragging(WIDTH);
  const pages = usePages(logs, batchToShow);

  // This return must stay below all hooks, because React needs the same hooks in the same order at
  // each render. The minimized button gets no `panHandlers`, so it has a fixed place and can't be
  // dragged.
  if (isMinimized) {
    return (
      <Pressable
        role="button"
        aria-label="Open the logs"
        onPress={() => setIsMinimized(false)}
        style={[
          styles.window,
          styles.minimized,
          { left: MINIMIZED.left, top: height - MINIMIZED.fromBottom },
        ]}
      >
        <Text style={styles.minimizedTitle}>Logs</Text>
      </Pressable>
    );
  }
  return (
    <View {...panHandlers} style={[styles.window, styles.open, position]}>
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          Logs
        </Text>
        <SignButton sign="_" name="Minimize the logs" onPress={() => setIsMinimized(true)} />
        <SignButton sign="X" name="Close the logs" onPress={actions.onClose} />
      </View>
      <View style={styles.body}>
        <View role="log" style={styles.lines}>
          {pages.shown.map((line, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: lines can repeat, but never move
            <Text key={index} numberOfLines={1} style={styles.line}>
              {line}
            </Text>
          ))}
        </View>
        <View style={styles.arrows}>
          <SignButton sign="↑" name="Older lines" onPress={pages.up} isRound />
          <SignButton sign="↓" name="Newer lines" onPress={pages.down} isRound />
        </View>
      </View>
      <View style={styles.footer}>
        <LinkButton
          title="Copy all logs"
          onPress={() => inBackground(setStringAsync(logs.join("\n")), [LogTag.APP])}
          titleStyle={styles.link}
        />
        <LinkButton title="Clear" onPress={actions.clearLogs} titleStyle={styles.link} />
      </View>
    </View>
  );
};

/**
 * Returns the visible lines, and functions to scroll by one line. Scrolls to the end when there are
 * new lines.
 */
function usePages(logs: readonly string[], count: number) {
  // Keeps the array together with the line that was chosen in it. A position chosen for another
  // array is ignored, which brings the window back to the end without an effect or a second
  // render.
  const [chosen, setChosen] = useState({ logs, first: 0 });
  // The first line of the last page: 26 lines with 10 shown give 16. Without the lower limit of 0,
  // 8 lines would give -2, and `slice` would count from the end and show just two of them.
  const end = Math.max(0, logs.length - count);
  // The upper limit matters if `count` grows while the array stays the same, since the last page
  // then starts earlier.
  const first = chosen.logs === logs ? Math.min(chosen.first, end) : end;
  const goTo = (line: number) => setChosen({ logs, first: line });
  return {
    shown: logs.slice(first, first + count),
    // Stops at the first line, so that the index can't become negative.
    up: () => goTo(Math.max(0, first - 1)),
    // Stops at the last page, so that the window stays full if there are enough lines.
    down: () => goTo(Math.min(end, first + 1)),
  };
}

interface SignButtonProps {
  sign: string;
  name: string;
  onPress: () => void;
  isRound?: boolean;
}

/**
 * The sign is a mere symbol, so screen readers get `name` instead. The tests find the buttons by
 * it too.
 */
const SignButton = ({ sign, name, onPress, isRound }: SignButtonProps) => {
  const styles = useStyles(FloatingWindowStyles);
  return (
    <Pressable
      role="button"
      aria-label={name}
      onPress={onPress}
      style={[styles.sign, isRound && styles.roundSign]}
    >
      <Text style={styles.signText}>{sign}</Text>
    </Pressable>
  );
};

/**
 * The sizes in `lines` and `line` belong together: a height of 120 less two borders of 1 leaves
 * 118, which is ten lines of 11.8. With a larger `batchToShow`, the last lines would be cut off
 * unless the height grows too.
 */
const FloatingWindowStyles = createStyleSheet((theme) => ({
  window: {
    // Otherwise, dragging the window with a mouse would select its text.
    userSelect: "none",
    position: "absolute",
    zIndex: 10,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: theme.colors.gray50,
    backgroundColor: theme.colors.background,
    ...shadowMixin(12, { theme, opacity: 0.3 }),
  },
  minimized: {
    height: 50,
    maxWidth: 90,
    paddingHorizontal: 16,
    alignItems: "center",
    justifyContent: "center",
  },
  minimizedTitle: { color: theme.colors.primary, fontSize: 16 },
  open: { width: WIDTH },
  header: { flexDirection: "row", alignItems: "center", paddingLeft: 10 },
  title: {
    flex: 1,
    color: theme.colors.text,
    fontSize: 16,
    fontWeight: theme.fonts.weight.semiBold,
  },
  body: { flexDirection: "row", alignItems: "center", gap: 6, paddingHorizontal: 6 },
  lines: {
    flex: 1,
    height: 120,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: theme.colors.gray50,
    paddingHorizontal: 4,
    overflow: "hidden",
  },
  line: { color: theme.colors.text, fontSize: 9, lineHeight: 11.8 },
  arrows: { gap: 8 },
  sign: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  roundSign: { borderWidth: 1, borderRadius: 24, borderColor: theme.colors.gray50 },
  signText: { color: theme.colors.text, fontSize: 18 },
  footer: { flexDirection: "row", justifyContent: "space-between" },
  link: { fontSize: 15 },
}));
