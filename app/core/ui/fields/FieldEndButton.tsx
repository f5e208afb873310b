/*
 * Renders the pressable icon at the end of a text field's row, with a spoken label because the
 * icon has no text.
 */
import type { ComponentType } from "react";
import { TouchableOpacity } from "react-native";
import type { IconProps } from "../icons/IconFrame";
import { useStyles } from "../theme";
import { TextFieldIconStyles } from "./TextFieldIconStyles";

interface FieldEndButtonProps {
  name: string;
  icon: ComponentType<IconProps>;
  onPress: () => void;
}

/**
 * The capital `Icon` is needed, because JSX reads a lowercase tag as a native element.
 */
export const FieldEndButton = ({ name, icon: Icon, onPress }: FieldEndButtonProps) => {
  const styles = useStyles(TextFieldIconStyles);
  return (
    <TouchableOpacity
      role="button"
      aria-label={name}
      onPress={onPress}
      style={styles.sideArea}
      hitSlop={4}
    >
      <Icon style={[styles.icon, styles.endIcon]} />
    </TouchableOpacity>
  );
};
