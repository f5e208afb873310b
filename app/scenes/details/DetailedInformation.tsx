/*
 * Renders the texts below the poster, in a column of the same width. Level and description are
 * optional and leave no gap if they are empty. The description can be expanded, so it's wrapped in
 * a view that keeps presses near it from closing the page.
 */
import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";
import { ExpandableText } from "@/scenes/shared/text/ExpandableText";
import { DETAILS_WIDTH } from "./DetailsPoster";
import { OpaqueTouchingView } from "./OpaqueTouchingView";

interface DetailedInformationProps {
  entity?: Entity;
  /**
   * If false, the text is invisible, but takes up its space, so that nothing moves when it appears.
   */
  isVisible: boolean;
}

/** The title, level and description of an item. */
export const DetailedInformation = ({ entity, isVisible }: DetailedInformationProps) => {
  const styles = useStyles(InformationStyles);
  // Comes after `useStyles`, because hooks must run in the same order in every render, with or
  // without an entity.
  if (!entity) return null;
  const informer = EntityInformer.create(entity);
  // Channel content gets an empty level, which hides the line below the title.
  const level = informer.isChannelContent() ? "" : informer.getLevelDescription();
  const description = informer.getDescription();

  // The `!!` matters: `"" && …` would yield the empty string itself, and React Native doesn't
  // allow strings outside of a `Text`.
  return (
    <View style={[styles.container, !isVisible && styles.hidden]}>
      <Text role="heading" style={styles.title}>
        {entity.getTitle()}
      </Text>
      {!!level && <Text style={styles.level}>{`• ${level}`}</Text>}
      {!!description && (
        <OpaqueTouchingView>
          <ExpandableText text={description} buttonTitle={_("more")} style={styles.description} />
        </OpaqueTouchingView>
      )}
    </View>
  );
};

/**
 * The last digit of `#fffa` is the alpha, which makes the level about 67% opaque and so less
 * prominent than the title.
 */
const InformationStyles = createStyleSheet(({ fonts }) => ({
  container: { ...DETAILS_WIDTH, alignItems: "center", marginTop: 16 },
  hidden: { opacity: 0 },
  title: {
    maxWidth: "100%",
    color: "#fff",
    fontSize: fonts.size.xxxxl,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
  },
  level: { marginTop: 4, color: "#fffa", fontSize: fonts.size.m },
  description: { color: "#fff", fontSize: fonts.size.m, textAlign: "center" },
}));
