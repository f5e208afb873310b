import { Text } from "react-native";
import { linkTo } from "@/core/ui/text/linkTo";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

interface TextWithLinkProps {
  text: string;
  link: string;
  onPress: () => void;
  onLongPress?: () => void;
  onTextLongPress?: () => void;
}

const TextWithLinkStyles = createStyleSheet(({ colors, fonts }) => ({
  text: { color: colors.text, fontSize: fonts.size.l, textAlign: "center", lineHeight: 24 },
  link: { color: colors.primary, fontWeight: fonts.weight.bold, paddingVertical: 12 },
}));

/** A question with its way out, on one line. */
export const TextWithLink = (props: TextWithLinkProps) => {
  const styles = useStyles(TextWithLinkStyles);
  return (
    <Text style={styles.text} onLongPress={props.onTextLongPress}>
      {`${props.text} `}
      <Text {...linkTo(props.onPress)} onLongPress={props.onLongPress} style={styles.link}>
        {props.link}
      </Text>
    </Text>
  );
};
