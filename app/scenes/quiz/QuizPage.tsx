import { type ReactElement, useEffect, useState } from "react";
import { View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { Speech } from "@/player/speech/Speech";
import { prepareQuiz } from "@/quiz/game/prepareQuiz";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import type { QuestionScreensClass } from "./QuestionScreens";

/** Shows one question after the other. */
export const QuizPage = ({ Questions }: { Questions: QuestionScreensClass }) => {
  const navigator = useAppNavigator<typeof PAGES.QUIZ.INDEX>();
  const styles = useStyles(QuizPageStyles);
  const [question, setQuestion] = useState<ReactElement | null>(null);
  const { entityTag, events, options } = navigator.getRouteParams() ?? { entityTag: null };

  const start = async () => {
    const { game, variants, plan } = await prepareQuiz({ entityTag, events });
    const questions = new Questions(game, variants);
    await game.run(plan, {
      onNextEvent: (event) => setQuestion(questions.getScreen(event)),
      onFinish: (answered) => {
        if (events) navigator.back();
        else navigator.replace(PAGES.QUIZ.FINISH, { plan: answered, entityTag, options });
      },
    });
  };
  const { failure, reload } = useLoaded(start, [], LogTag.QUIZ);

  useEffect(() => endQuiz, []);

  return (
    <SafeAreaView style={styles.page}>
      {question ?? (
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
