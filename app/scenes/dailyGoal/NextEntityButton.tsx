/*
 * Renders one touchable in two forms: with an item, its poster, icon and title in a row aligned to
 * the left; without one, a single centered text. The highlighted look is independent of the form
 * and changes the background, the shadow and the text color. The component keeps no state and just
 * passes the press on.
 */
import { Text, View } from "react-native";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, shadowMixin, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityPoster } from "@/scenes/shared/posters/EntityPoster";
import { ContentIcon } from "@/scenes/shared/posters/EntityUI";

interface NextEntityButtonProps {
  /** An item to show with its picture, instead of `title`. */
  entity?: Entity;
  /**
   * Ignored if there is an item. If both are missing, the button has an empty text.
   */
  title?: string;
  /** Highlights the button as the recommended one. */
  isActive?: boolean;
  onPress: () => void;
}

export const NextEntityButton = (props: NextEntityButtonProps) => {
  const { entity, title = "", isActive = false, onPress } = props;
  const styles = useStyles(NextEntityButtonStyles);
  // Shared by both forms. An item's title adds its own style after these, which makes the text
  // smaller and left-aligned but keeps the white of a highlighted button.
  const titleStyle = [styles.title, isActive && styles.titleOfActive];
  // The item style comes last, so its greater minimum height also applies to a highlighted button.
  // Long item titles are cut after two lines, whereas a plain title is left to FittedText.
  return (
    <Touchable
      role="button"
      onPress={onPress}
      style={[styles.button, isActive && styles.active, entity && styles.withEntity]}
    >
      {entity ? (
        <>
          <View style={styles.poster}>
            <EntityPoster entity={entity} shape={EmbedResponsiveStyles.SIZE_3_2} />
          </View>
          <ContentIcon entity={entity} isWithWhiteBorder={isActive} style={styles.icon} />
          <Text numberOfLines={2} style={[titleStyle, styles.titleOfEntity]}>
            {entity.getTitle()}
          </Text>
        </>
      ) : (
        <FittedText text={title} style={titleStyle} />
      )}
    </Touchable>
  );
};

/**
 * The digits appended to the primary color are a hexadecimal opacity: 24 is 36 of 255, about 14
 * percent. This needs a theme color written with six hexadecimal digits, since a short or named
 * color would become invalid.
 */
const NextEntityButtonStyles = createStyleSheet(({ colors, fonts }) => ({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    flexShrink: 1,
    width: "100%",
    minHeight: { S_0: 52, L_744: 60, XXL_1024: 76 },
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: `${colors.primary}24`,
  },
  active: {
    borderRadius: 8,
    backgroundColor: colors.primary,
    ...shadowMixin(8, { color: colors.primary, opacity: 0.4 }),
  },
  withEntity: { justifyContent: "flex-start", minHeight: { S_0: 72, L_744: 92, XXL_1024: 110 } },
  poster: {
    width: { S_0: 84, L_744: 108, XXL_1024: 132 },
    borderRadius: 8,
    overflow: "hidden",
  },
  icon: { width: { S_0: 22, L_744: 28, XXL_1024: 34 }, marginLeft: 12 },
  title: {
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  titleOfActive: { color: "#fff" },
  titleOfEntity: { flex: 1, marginLeft: 8, fontSize: fonts.size.m, textAlign: "left" },
}));
