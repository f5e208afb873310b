/*
 * Draws the decorative picture at the start of a text field, tinted by the theme and hidden from
 * screen readers.
 */
import { Image } from "expo-image";
import { View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { useStyles, useTheme } from "../theme";
import { TextFieldIconStyles } from "./TextFieldIconStyles";
import { TextFieldIcon } from "./TextFieldIconType";

/**
 * `NONE` has no entry, so the type of `type` rejects it and the caller must check for it first.
 */
const PICTURES = {
  [TextFieldIcon.EMAIL]: IMAGE_ASSETS.ICO_EMAIL,
  [TextFieldIcon.LOCK]: IMAGE_ASSETS.ICO_LOCK,
};

export const FieldPicture = ({ type }: { type: keyof typeof PICTURES }) => {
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
