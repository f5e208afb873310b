/*
 * Builds the first finish stage: the poster of the item, its title and, if there is progress to
 * show, a bar that fills up. `FinishStage` places them beside or above the animation, and the
 * rising delays of 100, 300, 500 and 700 let the parts appear in reading order, with the animation
 * last. Pressing play just calls `onPlay`, so the parent decides where that leads. The bar uses
 * the progress from the outcome, whereas the badge on the poster gets its value from
 * `useEntityProgress`.
 */
import { Text, View } from "react-native";
import { PosterType } from "@/core/shared/PosterType";
import { ProgressStatus } from "@/core/shared/ProgressStatus";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import { QVProgress } from "@/core/ui/progress/QVProgress";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import type { QuizOutcome } from "@/quiz/finish/loadQuizOutcome";
import { useIsShortWindow } from "@/scenes/shared/hooks/useIsShortWindow";
import { EntityPoster } from "@/scenes/shared/posters/EntityPoster";
import { ContentIcon } from "@/scenes/shared/posters/EntityUI";
import { PlayEntityButton } from "@/scenes/shared/posters/PlayEntityButton";
import { PosterDifficulty, PosterDuration } from "@/scenes/shared/posters/PosterLabels";
import { EntityProgressBadge } from "@/scenes/shared/progress/EntityProgressBadge";
import { useEntityProgress } from "@/scenes/shared/progress/useEntityProgress";
import { Appearing } from "./Appearing";
import { FinishStage } from "./FinishStage";
import type { FinishLook } from "./finishLooks";
import { QuizFinishAnimation } from "./QuizFinishAnimation";

interface FinishedItemProps {
  outcome: QuizOutcome;
  look: FinishLook;
  onPlay: () => void;
}

const FILL_DURATION = 300;

/** Shows the item that the quiz was about, with the learner's new progress. */
export const FinishedItem = ({ outcome, look, onPlay }: FinishedItemProps) => {
  const { entity, progress } = outcome;
  const styles = useStyles(FinishedItemStyles);
  // The bar needs both a `progress` in the outcome and an entity that has progress at all. The
  // delays are fixed, so without the bar the animation still waits for 700. `isTitleFollowing`
  // lets the title of the look take the place of the animation once that has ended.
  return (
    <FinishStage
      animation={<QuizFinishAnimation look={look} isTitleFollowing />}
      animationDelay={700}
    >
      <Appearing delay={100}>
        <FinishedPoster entity={entity} onPlay={onPlay} />
      </Appearing>
      <Appearing delay={300} style={styles.titleRow}>
        <ContentIcon entity={entity} style={styles.icon} />
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {entity.getTitle()}
        </Text>
      </Appearing>
      {progress && EntityInformer.create(entity).isHasProgress() && (
        <Appearing delay={500} style={styles.progress}>
          <QVProgress
            progress={progress.learned}
            variant={ProgressStatus.LEARNING}
            animateFrom={0}
            animationDuration={FILL_DURATION}
          />
        </Appearing>
      )}
    </FinishStage>
  );
};

/**
 * The play button is left out for entities that can't be played, while the badge is rendered in
 * either case. In a short window the narrower poster leaves more height for the title and the bar.
 */
const FinishedPoster = ({ entity, onPlay }: { entity: Entity; onPlay: () => void }) => {
  const styles = useStyles(FinishedItemStyles);
  const progress = useEntityProgress(entity.getTag(true));
  const isShort = useIsShortWindow();
  return (
    <View style={[styles.poster, isShort && styles.shortPoster]}>
      <EntityPoster
        entity={entity}
        type={PosterType.big}
        shape={EmbedResponsiveStyles.SIZE_3_2}
        style={styles.picture}
      >
        <PosterDifficulty entity={entity} />
        <PosterDuration entity={entity} />
      </EntityPoster>
      {EntityInformer.create(entity).isCanBePlayed() && (
        <View style={styles.middle}>
          <PlayEntityButton type={entity.type} onPress={onPlay} />
        </View>
      )}
      <EntityProgressBadge progress={progress} />
    </View>
  );
};

/**
 * `middle` is stretched over the whole `poster` box and centres the play button in it.
 * `shortPoster` comes later in the style array, so its width replaces the one of `poster`, but
 * `maxWidth` still applies. In the title row, `flexShrink` and `minWidth: 0` let a long title give
 * way, while the icon keeps its width.
 */
const FinishedItemStyles = createStyleSheet(({ colors, fonts }) => ({
  poster: {
    width: { S_0: 270, L_744: 400, XXL_1024: 480 },
    maxWidth: "100%",
  },
  shortPoster: { width: 168 },
  picture: { borderRadius: 14, overflow: "hidden" },
  middle: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
  },
  titleRow: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    marginTop: 16,
  },
  icon: { width: { S_0: 22, L_744: 28, XXL_1024: 34 }, marginRight: 8, flexShrink: 0 },
  title: {
    flexShrink: 1,
    minWidth: 0,
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.semiBold,
  },
  progress: { width: "100%", marginTop: 14 },
}));
