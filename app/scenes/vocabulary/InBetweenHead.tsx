/*
 * Draws the head of a page about one entity: its poster with duration and progress badge, the
 * title, progress, level and rating beside it, and an expandable description below. Progress and
 * rating are looked up by the entity's tag, while the level and the description come from an
 * informer that is created anew on each render. Level and rating are left out if there is nothing
 * to show for them.
 */
import { Text, View } from "react-native";
import { useStore } from "zustand";
import { PosterType } from "@/core/shared/PosterType";
import { RatingStore } from "@/core/stores/RatingStore";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { RatingItem } from "@/scenes/shared/cells/RatingItem";
import { EntityPoster } from "@/scenes/shared/posters/EntityPoster";
import { ContentIcon } from "@/scenes/shared/posters/EntityUI";
import { PosterDuration } from "@/scenes/shared/posters/PosterLabels";
import { EntityProgress } from "@/scenes/shared/progress/EntityProgress";
import { EntityProgressBadge } from "@/scenes/shared/progress/EntityProgressBadge";
import { useEntityProgress } from "@/scenes/shared/progress/useEntityProgress";
import { ExpandableText } from "@/scenes/shared/text/ExpandableText";

/** Shows the item that the words below belong to. */
export const InBetweenHead = ({ entity }: { entity: Entity }) => {
  const styles = useStyles(HeadStyles);
  // `getTag(true)` is the key for both the progress and the rating, so whatever fills the rating
  // store has to use the same form of the tag.
  const progress = useEntityProgress(entity.getTag(true));
  // The selector picks out one entry, so new ratings of other entities don't redraw the head as
  // long as this entry stays the same object. It is undefined for an entity without a rating.
  const rating = useStore(RatingStore, (state) => state.rating[entity.getTag(true)]);
  const informer = EntityInformer.create(entity);
  // May be empty. `!!level` below then yields `false`, which React skips, whereas React Native
  // doesn't accept bare strings outside a `Text`.
  const level = informer.getLevelDescription();

  // Without a rating, `Number(undefined)` is NaN, and `NaN > 0` is false. So a missing rating and
  // a count of 0 both hide the rating, while a count of 3 shows it.
  return (
    <View style={styles.head}>
      <View style={styles.row}>
        <View style={styles.poster}>
          <EntityPoster
            entity={entity}
            type={PosterType.big}
            shape={EmbedResponsiveStyles.SIZE_4_3}
          >
            <PosterDuration entity={entity} />
          </EntityPoster>
          <EntityProgressBadge progress={progress} style={styles.badge} />
        </View>
        <View style={styles.texts}>
          <View style={styles.titleLine}>
            <ContentIcon entity={entity} style={styles.icon} />
            <Text role="heading" style={styles.title}>
              {entity.getTitle()}
            </Text>
          </View>
          <EntityProgress entity={entity} />
          {!!level && <Text style={styles.level}>{level}</Text>}
          {Number(rating?.count) > 0 && (
            <RatingItem average={rating?.average} count={rating?.count} />
          )}
        </View>
      </View>
      <ExpandableText text={informer.getDescription()} style={styles.description} />
    </View>
  );
};

/**
 * The badge is placed relative to `poster`, which also clips it at the rounded corners. In the
 * title line, the icon keeps its width, and `flex: 1` with `minWidth: 0` makes a long title wrap
 * instead of pushing beyond the edge.
 */
const HeadStyles = createStyleSheet(({ colors, fonts }) => ({
  head: {
    paddingHorizontal: { S_0: 16, L_744: 32 },
    paddingBottom: 12,
    backgroundColor: colors.background,
  },
  row: { flexDirection: "row", alignItems: "flex-start", gap: { S_0: 14, L_744: 24 } },
  poster: {
    width: { S_0: 130, M_390: 150, L_744: 260, XXL_1024: 320 },
    borderRadius: 10,
    overflow: "hidden",
  },
  badge: { position: "absolute", bottom: 8, left: 8, width: 36 },
  texts: { flex: 1, gap: 8 },
  titleLine: { flexDirection: "row", alignItems: "center", gap: { S_0: 4, M_390: 8 } },
  icon: { width: { S_0: 22, L_744: 30 }, flexShrink: 0 },
  title: {
    flex: 1,
    minWidth: 0,
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.semiBold,
  },
  level: { color: colors.textSecondary, fontSize: fonts.size.s },
  description: { fontSize: fonts.size.m },
}));
