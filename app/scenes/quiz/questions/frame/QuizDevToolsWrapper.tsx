import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { DevToolsStore } from "@/core/stores/DevToolsStore";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { IS_FILLED_IN } from "@/quiz/events/QuizEventRoundType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";

async function cheat(game: RunningQuiz): Promise<void> {
  const event = game.getCurrentEvent();
  if (event && IS_FILLED_IN[event.type]) await game.answer(true);
  game.next();
}

/** Buttons for developers: one shows the plan of the quiz, the other answers the question. */
export const QuizDevToolsWrapper = ({ game }: { game: RunningQuiz }) => {
  const styles = useStyles(QuizDevToolsWrapperStyles);
  const navigator = useAppNavigator();
  const isCheatMode = useStore(DevToolsStore, (state) => state.isQuizAnswerCheatMode);
  return (
    <>
      <LinkButton
        title={_("Map")}
        onPress={() => navigator.go(PAGES.QUIZ.MAP, { events: game.getPlan() })}
      />
      {isCheatMode && (
        <LinkButton
          title="✓"
          onPress={() => inBackground(cheat(game), [LogTag.QUIZ])}
          style={styles.cheat}
          titleStyle={styles.cheatTitle}
        />
      )}
    </>
  );
};

const QuizDevToolsWrapperStyles = createStyleSheet(({ colors, fonts }) => ({
  cheat: { borderRadius: 12, backgroundColor: colors.success },
  cheatTitle: { color: "#fff", fontWeight: fonts.weight.bold },
}));
