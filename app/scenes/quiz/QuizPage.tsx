import { type ReactElement, useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { QVAlert } from "@/api/QVAlert";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { Speech } from "@/player/speech/Speech";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { prepareQuiz } from "@/quiz/game/prepareQuiz";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";
import { askToQuit } from "./askToQuit";
import type { QuestionScreensClass } from "./QuestionScreens";

interface ShownQuestion {
  /** Undefined while the next question is loading. */
  screen?: ReactElement;
  game: RunningQuiz;
}

/** Runs a quiz and shows its questions, one after the other. */
export const QuizPage = ({ Questions }: { Questions: QuestionScreensClass }) => {
  const navigator = useAppNavigator<typeof PAGES.QUIZ.INDEX>();
  const styles = useStyles(QuizPageStyles);
  const [question, setQuestion] = useState<ShownQuestion>();
  const [answered, setAnswered] = useState<readonly QuizEventType[]>();
  const { entityTag, events, options } = navigator.getRouteParams() ?? { entityTag: null };

  const start = async () => {
    const { game, variants, plan } = await prepareQuiz({ entityTag, events });
    const questions = new Questions(game, variants);
    await game.run(plan, {
      onNextEvent: (event) => setQuestion({ screen: questions.getScreen(event), game }),
      onWait: () => setQuestion({ game }),
      onFinish: setAnswered,
    });
  };
  const { failure, reload } = useLoaded(start, [], LogTag.QUIZ);

  const isRunning = question !== undefined && answered === undefined;
  useBackAction(isRunning, () => question && askToQuit(question.game));

  const leave = useEffectEvent((plan: readonly QuizEventType[]) => {
    // Skips the finish page if nothing was asked: it would only offer to continue with an empty
    // quiz.
    if (plan.length === 0) QVAlert.show(_("There's nothing left to practice here right now."));
    if (events || plan.length === 0) navigator.back();
    else navigator.replace(PAGES.QUIZ.FINISH, { plan, entityTag, options });
  });
  // Leaves in an effect, because `useBackAction` blocks navigation until the page has re-rendered.
  useEffect(() => {
    if (answered) leave(answered);
  }, [answered]);

  useEffect(() => endQuiz, []);

  return (
    <SafeAreaView style={styles.page}>
      {question?.screen ?? (
        <>
          <NavigationHeader useSafeArea={false} />
          {failure === undefined ? (
            <View style={styles.waiting}>
              <QVLoader />
            </View>
          ) : (
            <FailureMessage failure={failure} reload={reload} />
          )}
        </>
      )}
    </SafeAreaView>
  );
};

/** Called when the page closes. Allows the sync again that `QuizStarterManager` has turned off. */
function endQuiz(): void {
  Speech.getInstance().stop();
  SyncStateStore.getState().setIsForegroundSyncAllowed(true);
}

const QuizPageStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  /** Limits the area of the loader, which would otherwise also cover the back button. */
  waiting: { flex: 1 },
}));
