/*
 * Draws a button that looks like plain colored text, in a touch area of at least 48 by 48. Styles
 * from the caller are merged over the defaults, and the same `disabled` flag blocks presses and
 * greys the title.
 */
import { memo } from "react";
import type { StyleProp, TextStyle, ViewStyle } from "react-native";
import { FittedText } from "../text/FittedText";
import { createStyleSheet, useStyles } from "../theme";
import { Touchable } from "./Touchable";

interface LinkButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/**
 * `memo` helps only if callers pass stable `onPress` and style values. The disabled color comes
 * last in the title's styles, so it wins over a color in `titleStyle`.
 */
export const LinkButton = memo((props: LinkButtonProps) => {
  const { title, disabled = false } = props;
  const styles = useStyles(LinkButtonStyles);
  return (
    <Touchable
      role="button"
      disabled={disabled}
      onPress={props.onPress}
      style={[styles.button, props.style]}
    >
      <FittedText
        text={title}
        style={[styles.title, props.titleStyle, disabled && styles.titleDisabled]}
      />
    </Touchable>
  );
});

const LinkButtonStyles = createStyleSheet(({ colors, fonts }) => ({
  button: {
    minWidth: 48,
    maxWidth: "100%",
    minHeight: 48,
    paddingHorizontal: 14,
    alignItems: "center",
    justifyContent: "center",
  },
  title: { color: colors.primarySupport, fontSize: fonts.size.xl },
  titleDisabled: { color: colors.textDisabled },
}));
