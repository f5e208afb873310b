import { Pressable, Text, View } from "react-native";
import { linkTo } from "@/core/ui/text/linkTo";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { LongPressable } from "./AuthLayout";

interface TextWithLinkProps {
  text: string;
  link: string;
  onPress: () => void;
  onLongPress?: () => void;
  onTextLongPress?: () => void;
}

/**
 * A text followed by a link, such as "Have an account? Login". Wraps if there isn't enough room.
 */
export const TextWithLink = (props: TextWithLinkProps) => {
  const styles = useStyles(TextWithLinkStyles);
  return (
    <View style={styles.line}>
      <LongPressable onLongPress={props.onTextLongPress}>
        <Text style={styles.text}>{props.text}</Text>
      </LongPressable>
      <Pressable {...linkTo(props.onPress)} onLongPress={props.onLongPress} style={styles.link}>
        <Text style={styles.linkText}>{props.link}</Text>
      </Pressable>
    </View>
  );
};

const TextWithLinkStyles = createStyleSheet(({ colors, fonts }) => ({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "center" },
  text: { flexShrink: 1, color: colors.text, fontSize: fonts.size.l, textAlign: "center" },
  // A separate element, because a link inside the text would be too small to tap.
  link: {
    flexShrink: 1,
    minWidth: 48,
    minHeight: 48,
    paddingHorizontal: 6,
    justifyContent: "center",
  },
  linkText: {
    color: colors.primary,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
  },
}));
