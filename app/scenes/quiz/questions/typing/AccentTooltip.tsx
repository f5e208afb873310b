import { useContext, useEffect, useLayoutEffect, useRef, useState } from "react";
import { Animated, Text, View } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { QVSvgCheckCircle } from "@/core/ui/icons/QVSvgCheckCircle";
import { createStyleSheet, shadowMixin, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { heightOf } from "@/scenes/shared/fitting/measuring";
import { Essential } from "../frame/Essential";
import { MakeRoomAbove } from "./AnswerArea";

interface AccentTooltipProps {
  /** The letters with the right accents. */
  accents: readonly string[];
  word: string;
  /** How far the arrow is to the right of the center. */
  arrowOffset?: number;
}

/** Points out wrong accents in an answer that is otherwise right. Shown above the answer. */
export const AccentTooltip = ({ accents, word, arrowOffset = 0 }: AccentTooltipProps) => {
  const styles = useStyles(AccentTooltipStyles);
  const makeRoom = useContext(MakeRoomAbove);
  const place = useRef<View>(null);
  // Measures before anything is painted: otherwise, learners would see the answer and the badge jump.
  useLayoutEffect(() => makeRoom(heightOf(place.current)));
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growing = Animated.spring(scale, {
      toValue: 1,
      damping: 7,
      stiffness: 70,
      useNativeDriver: hasNativeDriver,
    });
    growing.start();
    return () => growing.stop();
  }, [scale]);

  const [before, after] = _("Pay attention to the {0}", "{0}").split("{0}");
  return (
    <View ref={place} collapsable={false} style={[styles.place, styles.above]}>
      <Essential isSolution role="status">
        <Animated.View style={[styles.tooltip, { transform: [{ scale }] }]}>
          <View style={[styles.bubble, { minWidth: 2 * (Math.abs(arrowOffset) + ARROW + CORNER) }]}>
            <QVSvgCheckCircle style={styles.icon} />
            <View style={styles.texts}>
              <Text style={styles.text}>
                {before}
                <Text style={styles.letters}>{accents.join(", ")}</Text>
                {after}
              </Text>
              <Text style={styles.word}>{word}</Text>
            </View>
          </View>
          <View style={[styles.arrow, { transform: [{ translateX: arrowOffset }] }]} />
        </Animated.View>
      </Essential>
    </View>
  );
};

const ARROW = 12;
const CORNER = 12;

const AccentTooltipStyles = createStyleSheet((theme) => ({
  above: { bottom: "100%" },
  place: { position: "absolute", left: 0, right: 0, pointerEvents: "none" },
  tooltip: { alignItems: "center" },
  bubble: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    padding: { XS: 6, S_0: 12, L_744: 16 },
    borderRadius: CORNER,
    backgroundColor: theme.colors.background,
    ...shadowMixin(12, { theme, opacity: 0.3 }),
  },
  icon: { width: { S_0: 24, L_744: 32 }, color: theme.colors.success },
  texts: { flexShrink: 1, maxWidth: { S_0: 230, L_744: 300, XXL_1024: 370 } },
  text: { color: theme.colors.text, fontSize: theme.fonts.size.l },
  letters: { fontWeight: theme.fonts.weight.bold },
  word: {
    color: theme.colors.text,
    fontSize: theme.fonts.size.xl,
    fontWeight: theme.fonts.weight.bold,
    textDecorationLine: "underline",
  },
  arrow: {
    width: 0,
    borderLeftWidth: ARROW,
    borderRightWidth: ARROW,
    borderTopWidth: ARROW,
    borderLeftColor: "transparent",
    borderRightColor: "transparent",
    borderTopColor: theme.colors.background,
  },
}));
