/*
 * Connects the finish page to the route, the stores and the navigator. The route params supply the
 * plan, from which the statistic is made, and the tag, with which the outcome is loaded;
 * `QuizFinish` gets both and reports back through callbacks. Continuing leads to the daily goal,
 * or starts a quiz with the same entity if there are no results to count.
 */
import { useState } from "react";
import { alertOnError } from "@/api/inBackground";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { ProgressStore } from "@/core/stores/ProgressStore";
import type { Entity } from "@/database/entities/Entity";
import { loadQuizOutcome } from "@/quiz/finish/loadQuizOutcome";
import { QuizStatistic } from "@/quiz/finish/QuizStatistic";
import { QuizStarterManager } from "@/quiz/QuizStarterManager";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { QuizFinish } from "./QuizFinish";

/**
 * The weaker of the two values counts: 80 learned with a strength of 60 gives 60. An entity
 * without stored progress gives 0.
 */
const getProgressInPercent = (entity: Entity): number => {
  const { learned, strength } = ProgressStore.getState().progress[entity.getTag(true)] ?? {};
  return Math.min(learned ?? 0, strength ?? 0);
};

/** Shown after a quiz, even if the learner has quit early. */
export const QuizFinishScreen = () => {
  const navigator = useAppNavigator<typeof PAGES.QUIZ.FINISH>();
  const { plan = [], entityTag = null, options } = navigator.getRouteParams() ?? {};
  // The initializer runs once, so the stages and `goOn` share one statistic, even when the screen
  // renders again.
  const [statistic] = useState(() => new QuizStatistic(plan));
  const outcome = useLoaded(() => loadQuizOutcome(entityTag), [], LogTag.QUIZ);

  const goOn = (entity: Entity) => {
    const quizResults = statistic.getResults();
    if (quizResults.countTotal === 0) {
      const starter = new QuizStarterManager(navigator, options);
      void alertOnError(starter.startWithEntity(entity), [LogTag.QUIZ]);
      return;
    }
    // Read from the store at the moment of the press, not when the screen was opened.
    const quizProgress = getProgressInPercent(entity);
    navigator.go(PAGES.QUIZ.DAILY_GOAL, { entityTag, options, quizResults, quizProgress });
  };

  return (
    <QuizFinish
      {...outcome}
      statistic={statistic}
      onBack={() => navigator.goToAnchor()}
      onPlay={() =>
        navigator.go(PAGES.QUIZ.PLAYER, { entityTag: entityTag ?? "", isOneTime: true })
      }
      onContinue={goOn}
    />
  );
};
