import { type Ref, useState } from "react";
import {
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { _ } from "@/i18n/_";
import { QVSvgCross } from "../icons/QVSvgCross";
import { QVSvgEyeClosed } from "../icons/QVSvgEyeClosed";
import { QVSvgEyeOpen } from "../icons/QVSvgEyeOpen";
import { useStyles, useTheme } from "../theme";
import { FieldEndButton } from "./FieldEndButton";
import { FieldMessage } from "./FieldMessage";
import { FieldPicture } from "./FieldPicture";
import { FieldRow } from "./FieldRow";
import { TextFieldIconStyles } from "./TextFieldIconStyles";
import { TextFieldIcon as IconType } from "./TextFieldIconType";

/** Those of the input that have another name or form here. */
type Replaced = "autoFocus" | "onChangeText" | "onSubmitEditing" | "secureTextEntry" | "style";

interface TextFieldIconProps extends Omit<TextInputProps, Replaced> {
  /** Reaches the text input, so that a form can move the focus. */
  ref?: Ref<TextInput>;
  value?: string;
  action?: (text: string) => void;
  onSubmit?: (text: string) => void;
  icon?: IconType;
  isSecure?: boolean;
  isShowClearButton?: boolean;
  message?: string;
  isError?: boolean;
  disableMessages?: boolean;
  autofocus?: boolean;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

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
  // The owner may store a changed form of the text; submitting and clearing go by what was typed.
  const [typed, setTyped] = useState(value);
  const [isHidden, setIsHidden] = useState(isSecure);
  // Who empties a password wants it out of the memory.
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
          <FieldEndButton name={_("Clear")} icon={QVSvgCross} onPress={() => change("")} />
        )}
      </FieldRow>
      {!disableMessages && <FieldMessage text={message} isError={isError} />}
    </View>
  );
};

export default TextFieldIcon;
export { IconType as TextFieldIcon };
