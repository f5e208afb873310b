import { Text, TouchableOpacity, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface ExploreSectionHeaderCoreProps {
  title: string;
  count: number;
  /** Opens the whole section; without it there is no button. */
  onSeeAll?: () => void;
}

const PRESS_DELAY = 200;

/** The line above a row of cards. */
export const ExploreSectionHeaderCore = (props: ExploreSectionHeaderCoreProps) => {
  const { title, count, onSeeAll } = props;
  const styles = useStyles(SectionHeaderStyles);
  return (
    <View style={styles.header}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {onSeeAll && (
        <TouchableOpacity
          role="button"
          aria-label={`${_("See All")}: ${title} (${count})`}
          delayPressIn={PRESS_DELAY}
          onPress={onSeeAll}
          style={styles.button}
        >
          <Text style={styles.buttonText}>{`${_("See All")} (${count})`}</Text>
        </TouchableOpacity>
      )}
    </View>
  );
};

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
