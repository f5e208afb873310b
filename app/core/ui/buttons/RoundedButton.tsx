import { memo } from "react";
import { type StyleProp, type TextStyle, TouchableOpacity, type ViewStyle } from "react-native";
import { FittedText } from "../text/FittedText";
import { useStyles } from "../theme";
import { RBIconType } from "./RBIconType";
import { RoundedButtonIcon } from "./RoundedButtonIcon";
import { RoundedButtonColors, RoundedButtonStyles } from "./RoundedButtonStyles";

interface RoundedButtonProps {
  title: string;
  onPress: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  outlined?: boolean;
  icon?: RBIconType;
  useShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const RoundedButton = memo((props: RoundedButtonProps) => {
  const { title, disabled = false, outlined = false, icon = RBIconType.NONE, useShadow } = props;
  const styles = useStyles(RoundedButtonStyles);
  const colors = useStyles(RoundedButtonColors);
  const look = `${outlined ? "outlined" : "filled"}${disabled ? "Disabled" : ""}` as const;
  const titleColor = colors[`${look}Title`];

  return (
    <TouchableOpacity
      role="button"
      disabled={disabled}
      onPress={props.onPress}
      onLongPress={props.onLongPress}
      style={[styles.container, colors[look], props.style, useShadow && styles.shadow]}
    >
      <RoundedButtonIcon type={icon} color={titleColor.color} />
      <FittedText text={title} style={[styles.title, titleColor, props.textStyle]} />
    </TouchableOpacity>
  );
});
