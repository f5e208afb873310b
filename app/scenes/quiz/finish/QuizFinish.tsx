/*
 * Leads the learner through two stages on one page, with `isItemSeen` as the switch between them.
 * While the outcome is loading or has failed, a loader or a message with a retry takes the place
 * of the stage, and the header with the back button stays. Once there is an outcome, the button at
 * the bottom first moves on to the results and, on its second use, hands the entity to
 * `onContinue`. The statistic is passed in ready-made and doesn't wait for loading.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { _ } from "@/i18n/_";
import type { QuizOutcome } from "@/quiz/finish/loadQuizOutcome";
import type { QuizStatistic } from "@/quiz/finish/QuizStatistic";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import type { Loaded } from "@/scenes/shared/loading/useLoaded";
import { DoublePressGuard } from "../questions/frame/DoublePressGuard";
import { FinishedItem } from "./FinishedItem";
import { FinishedResults } from "./FinishedResults";
import { getFinishLooks } from "./finishLooks";

interface QuizFinishProps extends Loaded<QuizOutcome | undefined> {
  statistic: QuizStatistic;
  onBack: () => void;
  onPlay: () => void;
  onContinue: (entity: Entity) => void;
}

/** First shows the item with the learner's progress, then the results of the quiz. */
export const QuizFinish = (props: QuizFinishProps) => {
  const { value: outcome, isLoading, failure, reload, statistic } = props;
  const styles = useStyles(QuizFinishStyles);
  // Only ever goes from false to true, so there is no way back from the results to the item.
  const [isItemSeen, setIsItemSeen] = useState(false);
  const isNothingAnswered = statistic.totalAnswers === 0;

  // The first press changes just the local state. Leaving the page is up to the parent, and needs
  // the loaded entity.
  const goOn = () => {
    if (!isItemSeen) setIsItemSeen(true);
    else if (outcome) props.onContinue(outcome.entity);
  };

  // The grade comes from the answers, but a completed item overrides it. Both looks are picked
  // together, so the two stages match.
  const showStage = (shown: QuizOutcome) => {
    const looks = getFinishLooks(shown.isCompleted, statistic.getAccuracyGrade());
    if (!isItemSeen) return <FinishedItem outcome={shown} look={looks[0]} onPlay={props.onPlay} />;
    return <FinishedResults outcome={shown} look={looks[1]} statistic={statistic} />;
  };

  // The keys change with `isItemSeen`. This mounts a new `ScrollView`, which starts at the top
  // again, and a new `DoublePressGuard` for the second stage, where the button stays in the same
  // place. The button offers to continue the quiz only on the results of a quiz without answers,
  // where `goOn` has no points to lead to.
  return (
    <SafeAreaView style={styles.page}>
      <NavigationHeader useSafeArea={false} leftButton={{ onPress: props.onBack }} />
      {isLoading && (
        <View style={styles.waiting}>
          <QVLoader />
        </View>
      )}
      {failure !== undefined && <FailureMessage failure={failure} reload={reload} />}
      {outcome && (
        <>
          <ScrollView
            key={String(isItemSeen)}
            alwaysBounceVertical={false}
            contentContainerStyle={styles.scrolled}
          >
            {showStage(outcome)}
          </ScrollView>
          <RoundedButton
            title={isItemSeen && isNothingAnswered ? _("Continue Quiz") : _("Check earned points")}
            onPress={goOn}
            useShadow
            style={styles.button}
          />
          <DoublePressGuard key={`guard ${isItemSeen}`} />
        </>
      )}
    </SafeAreaView>
  );
};

const QuizFinishStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  /** Limits the area of the loader, which would otherwise also cover the back button. */
  waiting: { flex: 1 },
  scrolled: { flexGrow: 1, alignItems: "center", paddingHorizontal: 20, paddingVertical: 12 },
  button: {
    alignSelf: "center",
    width: "90%",
    maxWidth: { S_0: 360, L_744: 420, XXL_1024: 540 },
    marginVertical: 16,
  },
}));
