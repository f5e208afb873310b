/*
 * Draws a full-width button with a title, an optional icon and an optional shadow. Two flags,
 * `outlined` and `disabled`, are combined into a key that selects the box and title colors from
 * one style sheet, while sizes come from another. The icon component receives the title's color,
 * so both change together.
 */
import { Image } from "expo-image";
import { memo } from "react";
import type { ColorValue, StyleProp, TextStyle, ViewStyle } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { QVSvgApple } from "../icons/QVSvgApple";
import { QVSvgPlus } from "../icons/QVSvgPlus";
import { FittedText } from "../text/FittedText";
import { createStyleSheet, shadowMixin, useStyles } from "../theme";
import { Touchable } from "./Touchable";

/**
 * The icon before the title. A value without a branch in `RoundedButtonIcon` draws nothing.
 */
export enum RBIconType {
  NONE,
  APPLE,
  EMAIL,
  CUSTOM,
  PLUS,
}

interface RoundedButtonProps {
  title: string;
  onPress: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  outlined?: boolean;
  icon?: RBIconType;
  /**
   * Independent of `disabled`: a disabled button keeps its shadow.
   */
  useShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * The caller's `style` follows the state colors and can override them, but the shadow is merged
 * after it. In the title, `textStyle` comes last; a color set there changes the title and not the
 * icon.
 */
export const RoundedButton = memo((props: RoundedButtonProps) => {
  const { title, disabled = false, outlined = false, icon = RBIconType.NONE, useShadow } = props;
  const styles = useStyles(RoundedButtonStyles);
  const colors = useStyles(RoundedButtonColors);
  // Builds a key of `RoundedButtonColors`: outlined and disabled gives "outlinedDisabled", and its
  // title color is then found under "outlinedDisabledTitle". `as const` keeps the type a union of
  // the four possible keys, so renaming a style there without changing this line fails type
  // checking.
  const look = `${outlined ? "outlined" : "filled"}${disabled ? "Disabled" : ""}` as const;
  const titleColor = colors[`${look}Title`];

  return (
    <Touchable
      role="button"
      disabled={disabled}
      onPress={props.onPress}
      onLongPress={props.onLongPress}
      style={[styles.container, colors[look], props.style, useShadow && styles.shadow]}
    >
      <RoundedButtonIcon type={icon} color={titleColor.color} />
      <FittedText text={title} style={[styles.title, titleColor, props.textStyle]} />
    </Touchable>
  );
});

interface RoundedButtonIconProps {
  type: RBIconType;
  color: ColorValue | undefined;
}

/**
 * The SVG icons take the color as a prop, whereas the email icon is an image that has to be
 * tinted.
 */
const RoundedButtonIcon = ({ type, color }: RoundedButtonIconProps) => {
  const styles = useStyles(RoundedButtonStyles);

  if (type === RBIconType.APPLE) return <QVSvgApple style={styles.icon} color={color} />;
  if (type === RBIconType.PLUS) return <QVSvgPlus style={styles.icon} color={color} />;
  // Has its own, wider style than the SVG icons. The cast affects the type alone; the color
  // reaches `Image` unchanged.
  if (type === RBIconType.EMAIL) {
    return (
      <Image
        source={IMAGE_ASSETS.ICO_EMAIL}
        aria-hidden
        style={styles.emailIcon}
        tintColor={color as string}
        contentFit="contain"
      />
    );
  }
  // Without an icon there is no right margin either, so the title stays exactly centered.
  return null;
};

/**
 * The border width is the same in all states, so filled and outlined buttons have equal sizes.
 * `flexShrink` makes a long title give way instead of pushing the icon out of the row.
 */
const RoundedButtonStyles = createStyleSheet(({ colors, fonts }) => ({
  container: {
    width: "100%",
    height: { S_0: 60, L_744: 64, XXL_1024: 78 },
    paddingHorizontal: 14,
    borderRadius: 12,
    borderWidth: 2,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
  },
  title: {
    flexShrink: 1,
    fontSize: { S_0: 18, L_744: 20, XXL_1024: 26 },
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  icon: {
    width: { S_0: 18, L_744: 21, XXL_1024: 26 },
    height: { S_0: 18, L_744: 21, XXL_1024: 26 },
    marginRight: 10,
  },
  emailIcon: {
    width: { S_0: 23, L_744: 27, XXL_1024: 34 },
    height: { S_0: 23, L_744: 27, XXL_1024: 34 },
    marginRight: 10,
  },
  shadow: shadowMixin(15, { color: colors.primary, height: 4, width: 2, opacity: 0.4 }),
}));

/** The colors of each state. The icon has the color of the title. */
const RoundedButtonColors = createStyleSheet(({ colors }) => ({
  filled: { backgroundColor: colors.primary, borderColor: colors.primary },
  filledTitle: { color: "#fff" },
  filledDisabled: {
    backgroundColor: colors.backgroundDisabled,
    borderColor: colors.backgroundDisabled,
  },
  filledDisabledTitle: { color: colors.textDisabled },
  outlined: { backgroundColor: colors.background, borderColor: colors.primary },
  outlinedTitle: { color: colors.primary },
  outlinedDisabled: {
    backgroundColor: colors.background,
    borderColor: colors.backgroundDisabled,
  },
  outlinedDisabledTitle: { color: colors.textDisabled },
}));
