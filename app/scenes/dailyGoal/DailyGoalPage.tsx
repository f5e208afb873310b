/*
 * Loads the reward and the played item through one controller, and renders the animated page only
 * when both are there. From then on, the reward component owns the stage counter, loads the
 * possible next steps separately and translates a pressed step into navigation, the player or a
 * quiz. Points and week come from the shared store, overlaid with the values this visit has
 * loaded. A failed opening shows a message with a reload instead.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { useStore } from "zustand";
import { alertOnError, inBackground } from "@/api/inBackground";
import { withLoader } from "@/core/navigator/withLoader";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { ANIMATION_TIMINGS } from "@/core/ui/animation/ANIMATION_TIMINGS";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { DailyGoalController, type NewPoints } from "@/learning/dailyGoal/DailyGoalController";
import { timers } from "@/platform/timers";
import { PlayerStarterManager } from "@/player/PlayerStarterManager";
import { Melody } from "@/player/speech/Melody";
import { QuizStarterManager } from "@/quiz/QuizStarterManager";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { DailyGoalActionButtons, type NextStep } from "./DailyGoalActionButtons";
import { DailyGoalCore } from "./DailyGoalCore";
import { DailyGoalRatePopup } from "./DailyGoalRatePopup";
import { getTitle } from "./getTitle";

/** Shows the points that the learner has earned with a quiz, or by playing an item to its end. */
export const DailyGoalPage = () => {
  const styles = useStyles(DailyGoalPageStyles);
  const navigator = useAppNavigator<typeof PAGES.PLAYER.DAILY_GOAL>();
  // Kept in state so that opening, reloading and the loading of the next steps work with the same
  // controller. Without route parameters, it starts with no item.
  const [controller] = useState(
    () => new DailyGoalController(navigator.getRouteParams() ?? { entityTag: null }),
  );
  // The two calls run one after the other: the item is requested only after the sync has
  // succeeded, and a failure of either fails the whole opening.
  const load = async () => ({
    newPoints: await controller.syncAndLoad(),
    entity: await controller.loadEntity(),
  });
  const opening = useLoaded(() => withLoader(navigator, load), [], LogTag.DAILY_GOAL);

  // The failure branch brings its own header because the regular one belongs to DailyGoalCore,
  // which isn't rendered without a value; otherwise, there would be no back button.
  return (
    <View style={styles.page}>
      {opening.value && <Reward controller={controller} {...opening.value} />}
      {opening.failure !== undefined && (
        <>
          <NavigationHeader leftButton={{ onPress: () => navigator.goToAnchor() }} />
          <FailureMessage failure={opening.failure} reload={opening.reload} />
        </>
      )}
    </View>
  );
};

interface RewardProps {
  controller: DailyGoalController;
  newPoints: NewPoints;
  /**
   * Without an item, neither the next steps nor the rating popup appear, and the page just shows
   * the points.
   */
  entity: Entity | undefined;
}

const Reward = ({ controller, newPoints, entity }: RewardProps) => {
  const navigator = useAppNavigator<typeof PAGES.PLAYER.DAILY_GOAL>();
  const { isFromQuiz = true, options, quizResults } = navigator.getRouteParams() ?? {};
  const { dailyGoalData, week } = useStore(DailyGoalStore);
  // Begins at 1, so the points start counting at once; the end of the counting leads to 2 and the
  // full bar to 3.
  const [showingStage, setShowingStage] = useState(1);
  // Loaded apart from the opening, so the points don't wait for it. The buttons appear when the
  // result arrives.
  const loadNextSteps = async () => entity && controller.loadNextSteps(entity);
  const { value: nextSteps } = useLoaded(loadNextSteps, [], LogTag.DAILY_GOAL);
  useSound(newPoints.lastProgress < 100 && dailyGoalData.progress >= 100);

  const play = (played: Entity, isUseLesson: boolean) => {
    // The flag stands after the spread options and therefore wins over a value in them: true for
    // the lesson of the same item, false for the next item.
    const starter = new PlayerStarterManager(navigator, { ...options, isUseLesson });
    inBackground(starter.start(played.getTag()), [LogTag.PLAYER]);
  };
  const goOn = (step: NextStep) => {
    // Ignores the second half of a double tap, which would count the next item's points twice.
    if (!navigator.isInFront()) return;
    if (step === "end") navigator.goToAnchor();
    if (step === "course") navigator.go(PAGES.COURSES.INDEX);
    if (step === "lesson" && entity) play(entity, true);
    if (step === "next" && nextSteps?.next) play(nextSteps.next, false);
    if (step === "quiz" && entity) {
      const starter = new QuizStarterManager(navigator, options);
      void alertOnError(starter.startWithEntity(entity), [LogTag.QUIZ]);
    }
  };

  // The new points are spread last, so they replace fields of the same name in the store's data.
  return (
    <DailyGoalCore
      title={getTitle(quizResults)}
      dailyGoalData={{ ...dailyGoalData, ...newPoints }}
      calendar={week}
      showingStage={showingStage}
      showNextStage={() => setShowingStage((stage) => stage + 1)}
      onBackButtonPress={() => navigator.goToAnchor()}
      buttons={nextSteps && <DailyGoalActionButtons {...nextSteps} onPress={goOn} />}
      popup={entity && <DailyGoalRatePopup entity={entity} isFromQuiz={isFromQuiz} />}
    />
  );
};

/**
 * The choice of sound is frozen at the first render. A later change of the progress in the store
 * therefore neither switches the melody nor plays a second one.
 */
function useSound(isGoalReached: boolean): void {
  const [isFanfare] = useState(isGoalReached);
  useEffect(() => {
    timers.after(ANIMATION_TIMINGS.dailyGoal.soundDelay, () => {
      const melody = Melody.getInstance();
      void (isFanfare ? melody.playDailyGoalCompletedSound() : melody.playDailyGoalSound());
    });
  }, [isFanfare]);
}

const DailyGoalPageStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
}));
