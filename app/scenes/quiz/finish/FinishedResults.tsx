/*
 * Builds the second finish stage: a heading from the look, rows with the figures of the quiz, and
 * sometimes a message. `getRows` and `getMessage` each derive their part from the outcome and the
 * statistic, and both treat a quiz without answers as a special case: no rows, just a hint. If
 * answers exist but the progress is missing, the rows that don't depend on it are still shown,
 * together with a message about the connection. The animation appears at 1000, after the last
 * possible row.
 */
import { Text } from "react-native";
import { EntityType } from "@/core/shared/EntityType";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { QuizOutcome } from "@/quiz/finish/loadQuizOutcome";
import type { QuizStatistic } from "@/quiz/finish/QuizStatistic";
import { useIsShortWindow } from "@/scenes/shared/hooks/useIsShortWindow";
import { Appearing } from "./Appearing";
import { FinishStage } from "./FinishStage";
import type { FinishLook } from "./finishLooks";
import { QuizFinishAnimation } from "./QuizFinishAnimation";

interface FinishedResultsProps {
  outcome: QuizOutcome;
  statistic: QuizStatistic;
  look: FinishLook;
}

type InfoRow = readonly [title: string, value: string | number];

/**
 * The rows start at 300, 500, 700 and 900. A fifth row would start at 1100, after the animation,
 * whose delay is 1000.
 */
const FIRST_DELAY = 300;
const NEXT_DELAY = 200;

/** Shows the results of the quiz. */
export const FinishedResults = ({ outcome, statistic, look }: FinishedResultsProps) => {
  const styles = useStyles(FinishedResultsStyles);
  const isShort = useIsShortWindow();
  const message = getMessage(outcome, statistic);
  const rows = getRows(outcome, statistic);
  return (
    <FinishStage
      animation={<QuizFinishAnimation look={look} isLooped={outcome.isCompleted} />}
      animationDelay={1000}
    >
      <Appearing delay={100}>
        <Text role="heading" style={[styles.heading, isShort && styles.shortHeading]}>
          {_(look.title)}
        </Text>
      </Appearing>
      {rows.map(([title, value], index) => (
        <Appearing key={title} delay={FIRST_DELAY + index * NEXT_DELAY} style={styles.row}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.value}>{value}</Text>
        </Appearing>
      ))}
      {message !== undefined && (
        <Appearing delay={FIRST_DELAY}>
          <Text style={styles.message}>{message}</Text>
        </Appearing>
      )}
    </FinishStage>
  );
};

/**
 * The order of the checks matters: without answers the hint wins, even if the progress is missing
 * too. The connection message is only for entities that should have progress but came without it.
 */
function getMessage({ entity, progress }: QuizOutcome, { totalAnswers }: QuizStatistic) {
  if (totalAnswers === 0)
    return _(
      "Here you’ll see a summary of your review after you’ve completed at least one question.",
    );
  if (progress || !EntityInformer.create(entity).isHasProgress()) return undefined;
  return _(
    "Poor Internet connection or server reachability issue. Please check your connection and try again in a few minutes.",
  );
}

/**
 * The titles also serve as React keys, so they must differ within one result.
 */
function getRows({ entity, progress }: QuizOutcome, statistic: QuizStatistic): InfoRow[] {
  const { correct, totalAnswers, totalItems, learnedWords, learnedCaptions } = statistic;
  // Also keeps the division below from dividing by zero.
  if (totalAnswers === 0) return [];
  // For example, 7 correct answers out of 9 give 77.8, which is shown as "78% (7 / 9)".
  const percent = Math.round((correct * 100) / totalAnswers);
  const accuracy: InfoRow = [_("Accuracy"), `${percent}% (${correct} / ${totalAnswers})`];
  // Missing or negative progress counts as 0. The row that uses this text is left out anyway when
  // `progress` is missing.
  const learned = `${Math.round(Math.max(progress?.learned ?? 0, 0))}%`;
  // Shared by videos, audios and flashcards, which differ just in the title of the progress row.
  // The row for captions depends on whether the helper of the language has sentence translations.
  // This gives two to four rows.
  const ofContent = (title: string): InfoRow[] => [
    accuracy,
    ...(progress ? [[title, learned] as const] : []),
    [_("Number of words learned"), learnedWords],
    ...(LanguageFactory.getHelper().isHasSentenceTranslations()
      ? [[_("Number of captions learned"), learnedCaptions] as const]
      : []),
  ];
  // Reviews and vocabulary have no single item whose progress could be shown, so they never use
  // `learned`. Any other type gets no rows, not even the accuracy.
  switch (entity.type) {
    case EntityType.VIDEO:
      return ofContent(_("Percent of video learned"));
    case EntityType.AUDIO:
      return ofContent(_("Percent of audio learned"));
    case EntityType.FLASHCARD:
      return ofContent(_("Percent of flashcard learned"));
    case EntityType.RFR:
      return [accuracy, [_("Completed reviewing items"), totalItems]];
    case EntityType.VOCAB:
      return [accuracy];
    default:
      return [];
  }
}

/**
 * `title` may shrink and `value` grows, so the values line up at the right edge of the full-width
 * rows.
 */
const FinishedResultsStyles = createStyleSheet(({ colors, fonts }) => ({
  heading: {
    marginTop: 12,
    marginBottom: 20,
    color: colors.text,
    fontSize: fonts.size.ds,
    fontWeight: fonts.weight.medium,
    textAlign: "center",
  },
  shortHeading: { marginTop: 0, marginBottom: 4, fontSize: fonts.size.xl },
  row: { flexDirection: "row", alignItems: "center", width: "100%", paddingVertical: 8 },
  title: {
    flexShrink: 1,
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.light,
  },
  value: {
    flexGrow: 1,
    marginLeft: 12,
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
    textAlign: "right",
  },
  message: {
    marginVertical: 12,
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.light,
    textAlign: "center",
  },
}));
