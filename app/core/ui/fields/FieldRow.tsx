import { type ReactNode, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useStyles } from "../theme";
import { TextFieldIconStyles } from "./TextFieldIconStyles";

/** The border of a field; its colour shows whether the field has the focus. */
export const FieldRow = (props: { style: StyleProp<ViewStyle>; children: ReactNode }) => {
  const styles = useStyles(TextFieldIconStyles);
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
