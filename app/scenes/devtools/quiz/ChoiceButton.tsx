/*
 * Draws a tab that keeps no state: the parent decides which tab is chosen and changes that in
 * `onPress`.
 */
import { Pressable } from "react-native";
import { FittedText } from "@/core/ui/text/FittedText";
import { useStyles } from "@/core/ui/theme";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";

interface ChoiceButtonProps {
  title: string;
  /**
   * Sets both the look and `aria-selected`, so screen readers are told the same as the eye.
   */
  isChosen: boolean;
  onPress: () => void;
}

/** A tab that shows one of several views of a page. */
export const ChoiceButton = ({ title, isChosen, onPress }: ChoiceButtonProps) => {
  const styles = useStyles(QuizDevToolsStyles);
  return (
    <Pressable
      role="tab"
      aria-selected={isChosen}
      onPress={onPress}
      style={[styles.choice, isChosen && styles.choiceChosen]}
    >
      <FittedText text={title} style={[styles.choiceTitle, isChosen && styles.choiceTitleChosen]} />
    </Pressable>
  );
};
