/*
 * Shows one record of the search with a button for each round that it can be asked in. `roundsOf`
 * chooses the rounds, `nameOfQuestion` names them, and a press hands a finished event to
 * `onAddEvent`. The cell keeps no state, so the caller decides what happens to the event.
 */
import { Text, View } from "react-native";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { nameOfQuestion, roundsOf } from "@/devtools/quiz/questionRounds";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";

const { CARD_ROUND_NUMBER } = QUIZ_CONSTANTS;

interface AddEventCellProps {
  object: DefinitionType | CaptionType;
  /**
   * Called once for each press, with an event that is created at that moment for the round of the
   * pressed button.
   */
  onAddEvent: (event: QuizEventType) => void;
  /** Also offers the questions about the transcription. */
  isUseAdditionalEventsLowerOrder?: boolean;
}

/** A word or caption, with a button for each type of question that can ask for it. */
export const AddEventCell = (props: AddEventCellProps) => {
  const { object, onAddEvent, isUseAdditionalEventsLowerOrder = false } = props;
  const styles = useStyles(QuizDevToolsStyles);
  // This event is never added. It only supplies the answer to show and tells whether the record is
  // a caption, which decides both the rounds on offer and their names.
  const { answer, caption } = QuizEventCreator.createWithData(object, CARD_ROUND_NUMBER);
  return (
    <View style={styles.record}>
      <Text style={styles.recordId}>id: {object.id}</Text>
      <Text style={styles.title}>{answer}</Text>
      <Text style={styles.translation}>{object.translation}</Text>
      <View style={styles.rounds}>
        {roundsOf(!!caption, isUseAdditionalEventsLowerOrder).map((round) => (
          <LinkButton
            key={round}
            title={nameOfQuestion({ caption, round })}
            onPress={() => onAddEvent(QuizEventCreator.createWithData(object, round))}
            style={styles.round}
          />
        ))}
      </View>
    </View>
  );
};
