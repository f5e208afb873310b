/*
 * Draws the large poster with its labels, play icon, badge and progress bar, and defines the width
 * that the other parts of the page share. The poster is a button only if the item can be played.
 * Without an item, an empty box of the same size takes its place.
 */
import { memo } from "react";
import { Pressable, View } from "react-native";
import { PosterType } from "@/core/shared/PosterType";
import { QVSvgPlay } from "@/core/ui/icons/QVSvgPlay";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";
import { EntityPoster } from "@/scenes/shared/posters/EntityPoster";
import { PosterDifficulty, PosterDuration } from "@/scenes/shared/posters/PosterLabels";
import { EntityProgress } from "@/scenes/shared/progress/EntityProgress";
import { EntityProgressBadge } from "@/scenes/shared/progress/EntityProgressBadge";
import { useEntityProgress } from "@/scenes/shared/progress/useEntityProgress";

/**
 * Memoizing only helps while both props stay identical. That's so when the page re-renders because
 * of its own state, for instance at the start of the animation, since it passes on the same item
 * and handler.
 */
interface DetailsPosterProps {
  entity?: Entity;
  onPress: () => void;
}

/**
 * The poster on the details page. Memoized, because browsers would lay out the whole page again if
 * the poster re-rendered while it moves.
 */
export const DetailsPoster = memo(({ entity, onPress }: DetailsPosterProps) => {
  const styles = useStyles(DetailsPosterStyles);
  // Called before the early return, as hooks must run in every render. The tag is therefore
  // undefined while there is no item.
  const progress = useEntityProgress(entity?.getTag(true));
  if (!entity) return <View style={styles.box} />;
  const isPlayable = EntityInformer.create(entity).isCanBePlayed();

  // Later elements are drawn over earlier ones, so the play icon, badge and progress bar must
  // follow the picture.
  const poster = (
    <>
      <EntityPoster
        entity={entity}
        type={PosterType.big}
        shape={EmbedResponsiveStyles.SIZE_3_2}
        style={styles.picture}
      >
        <PosterDifficulty entity={entity} />
        <PosterDuration entity={entity} />
      </EntityPoster>
      {isPlayable && (
        <View style={styles.middle}>
          <QVSvgPlay color="#fff" style={styles.play} />
        </View>
      )}
      <EntityProgressBadge progress={progress} style={styles.badge} />
      <EntityProgress entity={entity} style={styles.progress} />
    </>
  );
  if (!isPlayable) return <View style={styles.box}>{poster}</View>;
  return (
    <Pressable role="button" aria-label={_("Play")} onPress={onPress} style={styles.box}>
      {poster}
    </Pressable>
  );
});

/** The width of the poster and of everything below it, unless the window is narrower. */
export const DETAILS_WIDTH = {
  width: { S_0: 330, M_390: 350, L_744: 420, XXL_1024: 500 },
  maxWidth: "100%",
} as const;

/**
 * The height is set for each width, for example 420 by 273, so the box has its final size before
 * the picture is there. `overflow` clips the picture and the progress bar to the rounded corners.
 * The badge is 18 above the bottom, which clears the bar even at its greatest height of 12.
 */
const DetailsPosterStyles = createStyleSheet(() => ({
  box: {
    ...DETAILS_WIDTH,
    height: { S_0: 214, M_390: 228, L_744: 273, XXL_1024: 325 },
    borderRadius: 14,
    overflow: "hidden",
  },
  picture: { height: "100%" },
  middle: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
  },
  play: { width: { S_0: 64, L_744: 84 } },
  badge: { position: "absolute", bottom: 18, left: 12, width: 42 },
  progress: {
    position: "absolute",
    bottom: 0,
    left: 0,
    right: 0,
    height: { S_0: 7, L_744: 10, XXL_1024: 12 },
    marginBottom: 0,
  },
}));
