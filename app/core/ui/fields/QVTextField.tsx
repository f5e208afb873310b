/*
 * Renders a text field without a border of its own, plus an optional button that empties it. The
 * caller owns the text: typing and clearing both go through `action`, and the field shows the
 * result once the caller passes it back as `value`. Focus runs both ways, as the caller can set it
 * through `isFocused` and hears of changes through `onFocusChanged`.
 */
import { useEffect, useRef } from "react";
import {
  type ColorValue,
  type ReturnKeyTypeOptions,
  type StyleProp,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { _ } from "@/i18n/_";
import { Touchable } from "../buttons/Touchable";
import type { IconStyle } from "../icons/IconFrame";
import { QVSvgCrossCircle } from "../icons/QVSvgCrossCircle";
import { LARGEST_TEXT_SCALE } from "../text/largestTextScale";
import { createStyleSheet, useStyles, useTheme } from "../theme";

interface QVTextFieldProps {
  value: string;
  action: (text: string) => void;
  /**
   * Shows the clear button, but only while `value` isn't empty.
   */
  removeButton?: boolean;
  /**
   * Also serves as the label for screen readers.
   */
  placeholder?: string;
  selectionColor?: ColorValue;
  returnKeyType?: ReturnKeyTypeOptions;
  autoFocus?: boolean;
  onSubmitEditing?: () => void;
  /** True focuses the field, false removes the focus. Undefined leaves the focus as it is. */
  isFocused?: boolean;
  /**
   * Also called when `isFocused` moves the focus, not just when the user does.
   */
  onFocusChanged?: (isFocused: boolean) => void;
  variantStyleWrapper?: StyleProp<ViewStyle>;
  variantStyle?: StyleProp<ViewStyle>;
  variantStyleTextField?: StyleProp<TextStyle>;
  variantStyleClearIcon?: StyleProp<IconStyle>;
}

/**
 * `minWidth: 0` lets the input shrink in browsers, where it would otherwise keep its default width
 * and could push the clear button out.
 */
const QVTextFieldStyles = createStyleSheet(({ colors }) => ({
  row: { flexDirection: "row", alignItems: "center", minHeight: 48 },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: "stretch",
    paddingVertical: 0,
    color: colors.text,
    fontSize: { S_0: 16, L_744: 22 },
    outlineWidth: 0,
    outlineStyle: "solid",
  },
  clearButton: {
    width: 48,
    alignSelf: "stretch",
    alignItems: "center",
    justifyContent: "center",
  },
  clearIcon: { color: colors.gray50Support, width: { S_0: 20, L_744: 22 } },
}));

export const QVTextField = (props: QVTextFieldProps) => {
  const { value, action, isFocused, onFocusChanged } = props;
  const styles = useStyles(QVTextFieldStyles);
  const { colors } = useTheme();
  const input = useRef<TextInput>(null);

  // Runs after mounting and when `isFocused` changes, not on each render. If the user leaves the
  // field while `isFocused` stays true, this doesn't focus it again, so a caller that wants to
  // repeat the focus has to pass another value in between.
  useEffect(() => {
    if (isFocused === true) input.current?.focus();
    if (isFocused === false) input.current?.blur();
  }, [isFocused]);

  return (
    <View style={props.variantStyleWrapper}>
      <View style={[styles.row, props.variantStyle]}>
        <TextInput
          ref={input}
          value={value}
          onChangeText={action}
          placeholder={props.placeholder}
          placeholderTextColor={colors.gray50}
          aria-label={props.placeholder}
          selectionColor={props.selectionColor}
          returnKeyType={props.returnKeyType}
          autoFocus={props.autoFocus}
          autoCorrect={false}
          autoCapitalize="none"
          maxFontSizeMultiplier={LARGEST_TEXT_SCALE}
          onSubmitEditing={props.onSubmitEditing}
          onFocus={() => onFocusChanged?.(true)}
          onBlur={() => onFocusChanged?.(false)}
          style={[styles.input, props.variantStyleTextField]}
        />
        {props.removeButton && value !== "" && (
          <Touchable
            role="button"
            aria-label={_("Clear")}
            onPress={() => action("")}
            style={styles.clearButton}
          >
            <QVSvgCrossCircle style={[styles.clearIcon, props.variantStyleClearIcon]} />
          </Touchable>
        )}
      </View>
    </View>
  );
};
