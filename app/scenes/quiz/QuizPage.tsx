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
  /** Nothing while it is waited for. */
  screen?: ReactElement;
  game: RunningQuiz;
}

/** Shows one question after the other. */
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
    // A summary of nothing would offer to go on, again and again.
    if (plan.length === 0) QVAlert.show(_("There's nothing left to practice here right now."));
    if (events || plan.length === 0) navigator.back();
    else navigator.replace(PAGES.QUIZ.FINISH, { plan, entityTag, options });
  });
  // Not at once: until the page is drawn anew, it still keeps the learner from leaving.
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

/** However the page is left. Who opens a quiz forbids the exchanges that would disturb it. */
function endQuiz(): void {
  Speech.getInstance().stop();
  SyncStateStore.getState().setIsForegroundSyncAllowed(true);
}

const QuizPageStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  /** The loader covers all around it, and the way back has to stay open. */
  waiting: { flex: 1 },
}));
