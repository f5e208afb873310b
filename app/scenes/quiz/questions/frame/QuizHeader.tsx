import { memo, useState } from "react";
import { View } from "react-native";
import { DevTools } from "@/core/developer/DevTools";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { QVProgress } from "@/core/ui/progress/QVProgress";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { askToQuit } from "../../askToQuit";
import { QuizDevToolsWrapper } from "./QuizDevToolsWrapper";

interface QuizHeaderProps {
  game: RunningQuiz;
  /** The title of the question, if there is no room for it below the header. */
  title?: string;
  onAlreadyKnownPress: () => void;
}

export const QuizHeader = memo(({ game, title, onAlreadyKnownPress }: QuizHeaderProps) => {
  const styles = useStyles(QuizHeaderStyles);
  const [{ isAlreadyKnownAllowed }] = useState(() => SettingsFactory.quizSettings().getSettings());
  return (
    <View>
      <View style={styles.buttons}>
        <LinkButton title={_("Quit")} onPress={() => askToQuit(game)} titleStyle={styles.title} />
        {!!title && (
          <View style={styles.heading}>
            <FittedText role="heading" text={title} style={styles.headingText} />
          </View>
        )}
        {DevTools.getCurrent() && <QuizDevToolsWrapper game={game} />}
        {isAlreadyKnownAllowed && (
          <LinkButton
            title={_("Already known")}
            onPress={onAlreadyKnownPress}
            style={styles.alreadyKnown}
            titleStyle={styles.title}
          />
        )}
      </View>
      <QVProgress progress={game.getProgress()} variantStyleWrapper={styles.progress} />
    </View>
  );
});

const QuizHeaderStyles = createStyleSheet(({ colors, fonts }) => ({
  buttons: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: { S_0: 2, L_744: 16 },
  },
  title: { fontSize: fonts.size.l },
  heading: { flexShrink: 1, alignItems: "center" },
  headingText: {
    maxWidth: "100%",
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.bold,
  },
  alreadyKnown: { flexShrink: 1 },
  progress: { height: { S_0: 4, L_744: 5, XXL_1024: 7 } },
}));
