/*
 * Draws a section's title and at most one button, which depends on the callbacks that are passed.
 * The styles are exported because the loading placeholder uses the same header.
 */
import { Text, View } from "react-native";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

export interface SectionActions {
  /** Opens the whole section. */
  onSeeAll?: () => void;
  /** Opens the section to delete items from it. Ignored if there is `onSeeAll`. */
  onEdit?: () => void;
}

interface ExploreSectionHeaderCoreProps extends SectionActions {
  title: string;
  /**
   * Only shown together with "See All", where zero appears as "(0)".
   */
  count: number;
}

/**
 * In milliseconds, so that a swipe that starts on the button doesn't have to show it as pressed.
 */
const PRESS_DELAY = 200;

/** The title above a row of cards, with a "See All" or "Edit" button. */
export const ExploreSectionHeaderCore = (props: ExploreSectionHeaderCoreProps) => {
  const { title, count, onSeeAll, onEdit } = props;
  const styles = useStyles(SectionHeaderStyles);
  // Without either callback this is undefined, and no button is rendered.
  const onPress = onSeeAll ?? onEdit;
  const action = onSeeAll ? _("See All") : _("Edit");
  // A count of 12 gives "See All (12)", while "Edit" stays without a number.
  const number = onSeeAll ? ` (${count})` : "";
  return (
    <View style={styles.header}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {onPress && (
        <Touchable
          role="button"
          aria-label={`${action}: ${title}${number}`}
          delayPressIn={PRESS_DELAY}
          onPress={onPress}
          style={styles.button}
        >
          <Text style={styles.buttonText}>{action + number}</Text>
        </Touchable>
      )}
    </View>
  );
};

/**
 * Header and button have the same minimum height, so a section without a button is no lower.
 */
export const SectionHeaderStyles = createStyleSheet(({ colors, fonts }) => ({
  header: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingLeft: { S_0: 12, L_744: 16, XXL_1024: 20 },
  },
  title: {
    flexShrink: 1,
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.bold,
  },
  button: {
    minHeight: 48,
    justifyContent: "center",
    paddingHorizontal: { S_0: 12, L_744: 16, XXL_1024: 20 },
  },
  buttonText: {
    color: colors.primarySupport,
    fontSize: fonts.size.m,
    fontWeight: fonts.weight.semiBold,
  },
}));
