import { useEffect, useState } from "react";
import { Animated, Pressable } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, shadowMixin, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface CorrectAnswerBadgeProps {
  /** The points that the answer has earned. Not shown if there are none. */
  points?: number;
}

export const BADGE_WIDTH = { XS: 80, S_0: 88, M_390: 96, L_744: 108, XXL_1024: 120 };
/** Not 0, because the texts inside measure how much room they have. */
const FIRST_SCALE = 0.05;

/** Pops up after a right answer. A tap hides it. */
export const CorrectAnswerBadge = ({ points }: CorrectAnswerBadgeProps) => {
  const styles = useStyles(CorrectAnswerBadgeStyles);
  const [isHidden, setIsHidden] = useState(false);
  const [scale] = useState(() => new Animated.Value(FIRST_SCALE));

  useEffect(() => {
    const spring = Animated.spring(scale, {
      toValue: 1,
      speed: 20,
      useNativeDriver: hasNativeDriver,
    });
    spring.start();
    return () => spring.stop();
  }, [scale]);

  if (isHidden) return null;
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Pressable role="button" onPress={() => setIsHidden(true)} style={styles.badge}>
        <FittedText text={_("Correct!")} style={styles.text} />
        {!!points && <FittedText text={`+${points}`} style={styles.text} />}
      </Pressable>
    </Animated.View>
  );
};

const CorrectAnswerBadgeStyles = createStyleSheet((theme) => ({
  badge: {
    width: BADGE_WIDTH,
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: 6,
    borderRadius: 100,
    borderWidth: { S_0: 4, L_744: 6 },
    borderColor: theme.colors.success50,
    backgroundColor: theme.colors.success,
    ...shadowMixin(6, { theme, opacity: 0.2 }),
  },
  text: {
    maxWidth: "100%",
    color: "#fff",
    fontSize: theme.fonts.size.l,
    fontWeight: theme.fonts.weight.bold,
    textAlign: "center",
  },
}));
