/*
 * Shortens a text to a limit and shows the rest after a press. Blank texts render nothing, and
 * texts within the limit appear whole, without a button. Expanding is one-way: nothing here
 * collapses the text again.
 */
import { useState } from "react";
import { LayoutAnimation, type StyleProp, Text, type TextStyle, View } from "react-native";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface ExpandableTextProps {
  text?: string;
  /** The number of characters that are shown at first. */
  limit?: number;
  buttonTitle?: string;
  style?: StyleProp<TextStyle>;
}

const EXPANDING_TIME = 100;

/** Shows only the beginning of a long text until the learner presses it. */
export const ExpandableText = (props: ExpandableTextProps) => {
  const { text = "", buttonTitle = _("Continue reading"), style } = props;
  // A limit of 0 also falls back to the configured one, because `||` is used instead of `??`.
  const limit = props.limit || APP_CONFIG.app.limits.expandable_text;
  const styles = useStyles(ExpandableTextStyles);
  const [isExpanded, setIsExpanded] = useState(false);
  const isShort = text.length <= limit;
  const expand = () => {
    // Has to come before the state change, since it animates only the next layout.
    LayoutAnimation.configureNext(LayoutAnimation.create(EXPANDING_TIME, "easeInEaseOut"));
    setIsExpanded(true);
  };

  if (!text.trim()) return null;
  if (isExpanded || isShort) {
    return (
      <View style={styles.container}>
        <Text style={[styles.text, style]}>{text}</Text>
      </View>
    );
  }
  // The dots count toward the limit: with a limit of 100, 97 characters and three dots are shown.
  return (
    <View style={styles.container}>
      <Text role="button" aria-expanded={false} onPress={expand} style={[styles.text, style]}>
        {`${text.slice(0, limit - 3)}... `}
        <Text style={styles.link}>{buttonTitle}</Text>
      </Text>
    </View>
  );
};

const ExpandableTextStyles = createStyleSheet(({ colors }) => ({
  container: { paddingTop: 7 },
  text: { color: colors.text, fontSize: 15 },
  link: { color: colors.primary },
}));
