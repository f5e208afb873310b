/*
 * Draws a panel of buttons with an arrow towards the poster, and slides it up when it mounts. The
 * state of a button picks a look from a table that depends on the theme, and its type only decides
 * whether a play icon may appear. A press is handed to the parent together with the button's type.
 * Nothing here blocks a press, not even on a disabled button, so the parent has to decide what is
 * allowed.
 */
import { useEffect, useState } from "react";
import { Animated, Easing, Text, View } from "react-native";
import {
  type DetailsButton,
  DetailsButtonState,
  DetailsButtonType,
} from "@/content/details/detailsButtons";
import { ANIMATION_TIMINGS } from "@/core/ui/animation/ANIMATION_TIMINGS";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgPlay } from "@/core/ui/icons/QVSvgPlay";
import { QVSvgStarBadge } from "@/core/ui/icons/QVSvgStarBadge";
import { createStyleSheet, shadowMixin, type Theme, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { DETAILS_WIDTH } from "./DetailsPoster";

interface ButtonsGroupProps {
  /**
   * The type of a button is also its React key, so a type may occur only once in this list.
   */
  buttons: readonly DetailsButton[];
  /** Whether the buttons are next to the poster instead of below it. */
  isBeside: boolean;
  onButtonPress: (type: DetailsButtonType) => void;
}

const { buttons_appear, buttons_delta } = ANIMATION_TIMINGS.details;

/** The main buttons of an item, such as "Play" and "Quiz". They slide up when they appear. */
export const ButtonsGroup = ({ buttons, isBeside, onButtonPress }: ButtonsGroupProps) => {
  const styles = useStyles(ButtonsGroupStyles);
  // Created by an initializer function, so the same value survives re-renders. New `buttons`
  // change the panel without making it slide again.
  const [translateY] = useState(() => new Animated.Value(buttons_delta));
  // `translateY` never changes, so this runs once per mount. The page mounts the group when the
  // poster is in place, and the slide starts at that moment.
  useEffect(() => {
    Animated.timing(translateY, {
      toValue: 0,
      duration: buttons_appear,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [translateY]);

  return (
    <Animated.View
      style={[styles.panel, isBeside && styles.beside, { transform: [{ translateY }] }]}
    >
      <View style={[styles.arrow, isBeside && styles.arrowBeside]} />
      {buttons.map((button) => (
        <DetailsButtonView
          key={button.type}
          button={button}
          onPress={() => onButtonPress(button.type)}
        />
      ))}
    </Animated.View>
  );
};

/**
 * `text` also colors the icon, and `background` also colors the check mark in the badge and the
 * glow. A look therefore stays consistent if just these two are replaced, as for disabled buttons.
 */
interface ButtonLook {
  text: string;
  background: string;
  Icon?: "play" | "badge";
  /** What the badge and the colors mean, for screen readers. */
  meaning?: string;
  isGlowing?: boolean;
}

const WHITE = "#fff";
const BLUE = "#3994ff";
const ORANGE = "#FFAD02";
/**
 * Evaluated once, when the module loads. `_` is applied to it later, each time a button with this
 * meaning renders.
 */
const COMPLETED = uiText("Completed");

/**
 * A function of the theme, because some colors come from it. The record is partial: a state
 * without an entry gets `PLAIN`. The suffix `1A` is a hexadecimal alpha of 26 out of 255, which
 * makes the blue background about 10% opaque.
 */
const looksOf = ({ colors }: Theme): Partial<Record<DetailsButtonState, ButtonLook>> => ({
  [DetailsButtonState.NONE]: { text: BLUE, background: `${BLUE}1A` },
  [DetailsButtonState.CURRENT]: {
    text: WHITE,
    background: colors.primary,
    Icon: "play",
    isGlowing: true,
  },
  [DetailsButtonState.COMPLETED]: {
    text: colors.success,
    background: "#ECF7E3",
    Icon: "badge",
    meaning: COMPLETED,
  },
  [DetailsButtonState.CURRENT_COMPLETED]: {
    text: WHITE,
    background: colors.success,
    Icon: "badge",
    meaning: COMPLETED,
    isGlowing: true,
  },
  [DetailsButtonState.REVIEW]: {
    text: ORANGE,
    background: "#FFEFCE",
    Icon: "badge",
    meaning: COMPLETED,
  },
  [DetailsButtonState.CURRENT_REVIEW]: {
    text: WHITE,
    background: ORANGE,
    Icon: "badge",
    meaning: uiText("Ready for Review"),
    isGlowing: true,
  },
});

const PLAIN: ButtonLook = { text: BLUE, background: WHITE };
/**
 * Replaces only the two colors. The icon, the spoken meaning and the glow still come from the
 * state, so a disabled button in the state `CURRENT` has a gray play icon and a gray glow.
 */
const DISABLED = { text: "#808080", background: "#E6E6E6" };

const isPlaying = (type: DetailsButtonType) =>
  type === DetailsButtonType.PLAY || type === DetailsButtonType.LESSON;

const DetailsButtonView = ({ button, onPress }: { button: DetailsButton; onPress: () => void }) => {
  const styles = useStyles(ButtonsGroupStyles);
  const look = looksOf(useTheme())[button.state] ?? PLAIN;
  const { text, background } = button.isDisabled ? DISABLED : look;
  // For example, `PLAY` has the icon in the state `CURRENT` but not in `NONE`, while `LESSON` has
  // it in both. A quiz button never has it, even if its look asks for "play".
  const isWithPlay =
    isPlaying(button.type) &&
    (look.Icon === "play" ||
      (button.type === DetailsButtonType.LESSON && button.state === DetailsButtonState.NONE));

  // Without a meaning, the label is undefined and screen readers use the visible title. With one,
  // they read for example "Quiz, Completed".
  return (
    <Touchable
      role="button"
      aria-label={look.meaning && `${button.title}, ${_(look.meaning)}`}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: background },
        look.isGlowing && shadowMixin(24, { color: background, height: 3 }),
      ]}
    >
      <View style={styles.iconSlot}>
        {isWithPlay && <QVSvgPlay color={text} style={styles.playIcon} />}
        {look.Icon === "badge" && (
          <QVSvgStarBadge color={text} checkColor={background} style={styles.badge} />
        )}
      </View>
      <Text style={[styles.title, { color: text }]}>{button.title}</Text>
    </Touchable>
  );
};

/**
 * The arrow is a square turned by 45 degrees in the panel's color. It's centered on the panel's
 * edge, so only the outer half stands out: 8 of 16 pixels, or 10 of 20. The icon slot is
 * positioned absolutely, which keeps titles centered whether or not there is an icon.
 */
const ButtonsGroupStyles = createStyleSheet(({ colors, fonts }) => ({
  panel: {
    ...DETAILS_WIDTH,
    marginTop: 28,
    padding: { S_0: 12, L_744: 16 },
    gap: { S_0: 10, L_744: 14 },
    borderRadius: 15,
    backgroundColor: colors.cellProgress,
    ...shadowMixin(20, { color: "#000", height: 3, opacity: 0.1 }),
  },
  beside: { marginTop: 0 },
  /** An arrow that points at the poster. */
  arrow: {
    position: "absolute",
    top: { S_0: -8, M_390: -10 },
    left: "50%",
    width: { S_0: 16, M_390: 20 },
    aspectRatio: 1,
    backgroundColor: colors.cellProgress,
    transform: [{ translateX: "-50%" }, { rotate: "45deg" }],
  },
  arrowBeside: { top: 40, left: 0 },
  button: {
    minHeight: { S_0: 48, M_390: 52, L_744: 60, XXL_1024: 76 },
    justifyContent: "center",
    borderRadius: 12,
  },
  iconSlot: { position: "absolute", left: 10, minWidth: 42, alignItems: "center" },
  playIcon: { width: 22 },
  badge: { width: 32 },
  title: { fontSize: fonts.size.xxl, fontWeight: fonts.weight.semiBold, textAlign: "center" },
}));
