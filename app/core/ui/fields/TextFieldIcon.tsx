/*
 * Renders a bordered form field with an optional picture, a button at its end and a line for
 * messages. The field keeps two texts: `value`, which the form passes in and the input shows, and
 * the typed text, which is submitted and decides whether the clear button appears. Each change
 * updates the typed text and then reaches the form through `action`. The helper components and
 * styles stand below the field; that works because they are only read while rendering, after the
 * module has loaded.
 */
import { Image } from "expo-image";
import { type ComponentType, type ReactNode, type Ref, useState } from "react";
import {
  type StyleProp,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { _ } from "@/i18n/_";
import { Touchable } from "../buttons/Touchable";
import type { IconProps } from "../icons/IconFrame";
import { QVSvgCross } from "../icons/QVSvgCross";
import { QVSvgEyeClosed } from "../icons/QVSvgEyeClosed";
import { QVSvgEyeOpen } from "../icons/QVSvgEyeOpen";
import { createStyleSheet, useStyles, useTheme } from "../theme";

/** The icon on the left. Import it as `{ TextFieldIcon as IconType }`. */
enum IconType {
  NONE,
  EMAIL,
  LOCK,
}

/** Props of `TextInput` that this component replaces with its own. */
type Replaced = "autoFocus" | "onChangeText" | "onSubmitEditing" | "secureTextEntry" | "style";

interface TextFieldIconProps extends Omit<TextInputProps, Replaced> {
  /** Ref to the `TextInput`, so that a form can focus it. */
  ref?: Ref<TextInput>;
  value?: string;
  /**
   * Called with the text as typed, and with "" by the clear button.
   */
  action?: (text: string) => void;
  onSubmit?: (text: string) => void;
  icon?: IconType;
  /**
   * Hides the text at first and replaces the clear button with one that shows or hides the
   * password.
   */
  isSecure?: boolean;
  isShowClearButton?: boolean;
  message?: string;
  /**
   * Colours the message, not the border.
   */
  isError?: boolean;
  /**
   * Removes the message line together with the space it reserves.
   */
  disableMessages?: boolean;
  autofocus?: boolean;
  /**
   * Applies to the bordered row, while `inputStyle` applies to the text.
   */
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/**
 * Props set before `{...input}` are defaults that a caller can replace, such as `selectionColor`;
 * those after it win over the caller's, such as `value`. `ref` also travels in `input`.
 */
const TextFieldIcon = ({
  value = "",
  action,
  onSubmit,
  icon = IconType.NONE,
  isSecure = false,
  isShowClearButton = true,
  message,
  isError = false,
  disableMessages = false,
  autofocus = false,
  style,
  inputStyle,
  ...input
}: TextFieldIconProps) => {
  const styles = useStyles(TextFieldIconStyles);
  const { colors } = useTheme();
  // The typed text, which is submitted. `value` can differ, for example if a form trims the text.
  const [typed, setTyped] = useState(value);
  // `isSecure` only sets the starting state; from then on the eye button decides.
  const [isHidden, setIsHidden] = useState(isSecure);
  // When a form clears a password, forget the typed text as well.
  if (isSecure && value === "" && typed !== "") setTyped("");

  const change = (text: string) => {
    setTyped(text);
    action?.(text);
  };

  return (
    <View>
      <FieldRow style={style}>
        {icon !== IconType.NONE && <FieldPicture type={icon} />}
        <TextInput
          selectionColor={colors.primary}
          placeholderTextColor={colors.gray50}
          aria-label={input.placeholder}
          {...input}
          value={value}
          onChangeText={change}
          onSubmitEditing={() => onSubmit?.(typed)}
          secureTextEntry={isHidden}
          autoFocus={autofocus}
          autoCorrect={false}
          autoCapitalize="none"
          style={[styles.input, icon !== IconType.NONE && styles.inputBesideIcon, inputStyle]}
        />
        {isSecure && (
          <FieldEndButton
            name={isHidden ? _("Show password") : _("Hide password")}
            icon={isHidden ? QVSvgEyeOpen : QVSvgEyeClosed}
            onPress={() => setIsHidden(!isHidden)}
          />
        )}
        {!isSecure && isShowClearButton && typed !== "" && (
          <FieldEndButton
            name={_("Clear")}
            icon={QVSvgCross}
            focusable={false}
            onPress={() => change("")}
          />
        )}
      </FieldRow>
      {!disableMessages && <FieldMessage text={message} isError={isError} />}
    </View>
  );
};

export default TextFieldIcon;
/**
 * Inside this module, `TextFieldIcon` is the component, so the enum needs another name until it is
 * exported.
 */
export { IconType as TextFieldIcon };

/** The field and its border, whose color shows whether the field has the focus. */
const FieldRow = (props: { style: StyleProp<ViewStyle>; children: ReactNode }) => {
  const styles = useStyles(TextFieldIconStyles);
  // Focus and blur events bubble, so the row also counts as focused while a button inside it has
  // the focus.
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[styles.row, isFocused && styles.rowFocused, props.style]}
    >
      {props.children}
    </View>
  );
};

const PICTURES = {
  [IconType.EMAIL]: IMAGE_ASSETS.ICO_EMAIL,
  [IconType.LOCK]: IMAGE_ASSETS.ICO_LOCK,
};

/**
 * The type leaves out `NONE`, which has no picture, so the caller has to check for it before
 * rendering this.
 */
const FieldPicture = ({ type }: { type: keyof typeof PICTURES }) => {
  const styles = useStyles(TextFieldIconStyles);
  const { colors } = useTheme();
  return (
    <View style={styles.sideArea}>
      <Image
        source={PICTURES[type]}
        aria-hidden
        style={styles.icon}
        tintColor={colors.gray50}
        contentFit="contain"
      />
    </View>
  );
};

interface FieldEndButtonProps {
  name: string;
  icon: ComponentType<IconProps>;
  /** Set it to false if the Tab key should skip the button. */
  focusable?: boolean;
  onPress: () => void;
}

const FieldEndButton = ({ name, icon: Icon, focusable, onPress }: FieldEndButtonProps) => {
  const styles = useStyles(TextFieldIconStyles);
  return (
    <Touchable
      role="button"
      aria-label={name}
      focusable={focusable}
      onPress={onPress}
      style={styles.sideArea}
    >
      <Icon style={[styles.icon, styles.endIcon]} />
    </Touchable>
  );
};

/** Takes up space even without a text, so that the form doesn't jump when a message appears. */
const FieldMessage = ({ text, isError }: { text?: string; isError: boolean }) => {
  const styles = useStyles(TextFieldIconStyles);
  return (
    <View collapsable={false} style={styles.messageLine} aria-live="polite">
      {!!text && <Text style={[styles.message, isError && styles.messageOfError]}>{text}</Text>}
    </View>
  );
};

/**
 * `sideArea` gives the picture and the end button the same width, and `inputBesideIcon` drops the
 * input's left padding because the picture's area already keeps the text away from the border.
 */
const TextFieldIconStyles = createStyleSheet(({ colors, fonts }) => ({
  row: {
    flexDirection: "row",
    alignItems: "stretch",
    minHeight: { S_0: 56, L_744: 62, XXL_1024: 76 },
    borderWidth: { S_0: 2, XXL_1024: 3 },
    borderColor: colors.gray20,
    borderRadius: 12,
  },
  rowFocused: { borderColor: colors.primary },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 14,
    color: colors.text,
    fontSize: { S_0: 18, L_744: 20, XXL_1024: 24 },
    // No outline: the border of the row shows the focus.
    outlineWidth: 0,
    outlineStyle: "solid",
  },
  inputBesideIcon: { paddingLeft: 0 },
  sideArea: {
    width: { S_0: 48, L_744: 54, XXL_1024: 70 },
    alignItems: "center",
    justifyContent: "center",
  },
  icon: {
    width: { S_0: 26, XXL_1024: 30 },
    height: { S_0: 26, XXL_1024: 30 },
  },
  endIcon: { color: colors.gray50Support },
  messageLine: {
    minHeight: { S_0: 32, L_744: 50, XXL_1024: 76 },
    paddingVertical: 6,
    paddingHorizontal: 4,
  },
  message: {
    color: colors.gray50,
    fontSize: { S_0: 14, L_744: 18, XXL_1024: 22 },
    fontWeight: fonts.weight.regular,
  },
  messageOfError: { color: colors.error },
}));
