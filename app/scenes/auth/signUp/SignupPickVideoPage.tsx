/*
 * Offers recommended videos, and opens the one that the learner picks. The page loads the list and
 * passes the loading result on to `VideoChoice`, which shows a skeleton, a failure message or the
 * tiles. Picking a tile first hands the video to deep linking and then completes the page. If
 * there is nothing to pick, a "Continue" button completes the page without a video.
 */
import { Pressable, Text, View } from "react-native";
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { DeepLinkingManager } from "@/content/links/DeepLinkingManager";
import { LogTag } from "@/core/shared/LogTag";
import { PosterType } from "@/core/shared/PosterType";
import { AnimationSkeleton } from "@/core/ui/animation/AnimationSkeleton";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { type Loaded, useLoaded } from "@/scenes/shared/loading/useLoaded";
import { EntityPoster } from "@/scenes/shared/posters/EntityPoster";
import { ContentIcon } from "@/scenes/shared/posters/EntityUI";
import { PosterDuration } from "@/scenes/shared/posters/PosterLabels";
import { SignupPageLayout } from "./SignupPageLayout";

const loadRecommended = () => GenresLoader.getInstance().getRecommendedEntities();

/** Lets the learner pick a video, which plays as soon as the sign-up is complete. */
export const SignupPickVideoPage = ({ onComplete }: { onComplete: () => void }) => {
  const contents = useLoaded(loadRecommended, [], LogTag.AUTH);
  // Waits for the deep link to be handled before completing the page, so the video is already
  // registered when the parent moves on.
  const pick = async (entity: Entity) => {
    const language = LanguageFactory.getHelper().getLinkPart();
    await DeepLinkingManager.getInstance().proceedContent(language, entity.getId(), {
      forceWaiting: true,
    });
    onComplete();
  };
  return <VideoChoice {...contents} onPick={pick} onSkip={onComplete} />;
};

/**
 * Adds the two ways out to the loading result, so the page can spread what `useLoaded` returns
 * into the props.
 */
interface VideoChoiceProps extends Loaded<Entity[]> {
  onPick: (entity: Entity) => void;
  onSkip: () => void;
}

/**
 * Gets its videos and actions as props and loads nothing itself, so it can also be used with
 * another source of videos.
 */
export const VideoChoice = (props: VideoChoiceProps) => {
  const { value = [], isLoading, failure, reload, onPick, onSkip } = props;
  const styles = useStyles(VideoChoiceStyles);
  // Also true after a failure without videos, since `value` then falls back to an empty list. The
  // learner can then either reload or continue, and isn't stuck. With videos there is no button,
  // because a tile is the way on.
  const isNothingThere = !isLoading && value.length === 0;

  return (
    <SignupPageLayout
      title={_("Pick a video to get started")}
      wide
      onContinueButtonPressed={isNothingThere ? onSkip : undefined}
    >
      {failure && !isLoading && <FailureMessage failure={failure} reload={reload} />}
      {isLoading ? (
        <Skeleton />
      ) : (
        <View style={styles.tiles}>
          {value.map((entity) => (
            <VideoTile key={entity.getTag()} entity={entity} onPress={() => onPick(entity)} />
          ))}
        </View>
      )}
    </SignupPageLayout>
  );
};

/**
 * The icon and the duration are children of the poster, so they lie on the picture, while title
 * and level stand below it. A video without a level name gets no empty line.
 */
const VideoTile = ({ entity, onPress }: { entity: Entity; onPress: () => void }) => {
  const styles = useStyles(VideoChoiceStyles);
  const level = EntityInformer.create(entity).getLevelName();
  return (
    <Pressable role="button" onPress={onPress} style={styles.tile}>
      <EntityPoster
        entity={entity}
        type={PosterType.big}
        shape={EmbedResponsiveStyles.SIZE_4_3}
        style={styles.poster}
      >
        <ContentIcon entity={entity} isWithWhiteBorder style={styles.kind} />
        <PosterDuration entity={entity} />
      </EntityPoster>
      <Text numberOfLines={2} style={styles.title}>
        {entity.getTitle()}
      </Text>
      {!!level && <Text style={styles.level}>{_(level)}</Text>}
    </Pressable>
  );
};

/**
 * Eight places fill whole lines in both layouts: 4 lines of two or 2 lines of four. The numbers
 * serve as React keys and aren't shown.
 */
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8];

/**
 * Uses the same grid and tile width as the videos, so the columns don't move when the videos
 * replace the places.
 */
const Skeleton = () => {
  const styles = useStyles(VideoChoiceStyles);
  return (
    <AnimationSkeleton>
      <View style={styles.tiles}>
        {PLACES.map((place) => (
          <View key={place} style={[styles.tile, styles.place]} />
        ))}
      </View>
    </AnimationSkeleton>
  );
};

/**
 * Two tiles and a gap take 48.2 + 3.5 + 48.2 = 99.9% of a line; four tiles and three gaps take
 * 95.2 + 4.5 = 99.7%. Change widths and gaps together, and keep the sum below 100%. A place has a
 * fixed ratio because it has no content to give it a height: at a width of 152, it is 180 high.
 */
const VideoChoiceStyles = createStyleSheet(({ colors, fonts }) => ({
  tiles: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    // Together, tiles and gaps are slightly narrower than the page: phones round up the widths, and
    // would move the last tile to the next line.
    columnGap: { S_0: "3.5%", L_744: "1.5%" },
    rowGap: 20,
  },
  tile: { width: { S_0: "48.2%", L_744: "23.8%" } },
  place: { aspectRatio: 152 / 180, borderRadius: 12, backgroundColor: colors.gray20 },
  poster: { borderRadius: 12, overflow: "hidden" },
  kind: { position: "absolute", left: 8, bottom: 8, width: { S_0: 26, L_744: 30 } },
  title: {
    marginTop: 8,
    color: colors.text,
    fontSize: fonts.size.m,
    fontWeight: fonts.weight.bold,
  },
  level: { marginTop: 2, color: colors.textSecondary, fontSize: fonts.size.s },
}));
