/*
 * Draws one event as a row: the name of its question, the id of its record, the title with its
 * translation, and a short label for its section. The lists of chosen and of running questions
 * share it. They add their own buttons as `children` or recolor the row with `style` and `color`.
 */
import type { ReactNode } from "react";
import { type ColorValue, type StyleProp, Text, View, type ViewStyle } from "react-native";
import { FittedText } from "@/core/ui/text/FittedText";
import { type ColorName, useStyles, useTheme } from "@/core/ui/theme";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { nameOfQuestion } from "@/devtools/quiz/questionRounds";
import { QuizEventSection } from "@/quiz/events/QuizEventSection";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";

/**
 * Partial, because a section without an entry falls back to `OTHER_SECTION`. The colors are names,
 * which are looked up in the current theme when the cell is drawn.
 */
const SECTIONS: Partial<Record<QuizEventSection, { title: string; color: ColorName }>> = {
  [QuizEventSection.NEW]: { title: "New", color: "success" },
  [QuizEventSection.READY_FOR_REVIEW]: { title: "RfR", color: "warning" },
  [QuizEventSection.NOT_UNDERSTOOD]: { title: "NUn.-d", color: "purple" },
  [QuizEventSection.UNDERSTOOD]: { title: "Und.-d", color: "primary" },
  [QuizEventSection.INSERTED]: { title: "Ins.", color: "primary" },
};
const OTHER_SECTION = { title: "N/A", color: "text" } as const;

interface EventCellProps {
  event: QuizEventType;
  style?: StyleProp<ViewStyle>;
  /** The color of all texts. Needed if `style` changes the background. */
  color?: ColorValue;
  /**
   * Drawn after the texts, and also in a row with an error, so a broken event can still be deleted
   * from the list.
   */
  children?: ReactNode;
}

/** A question of a quiz, with its type and the word or caption that it asks for. */
export const EventCell = ({ event, style, color, children }: EventCellProps) => {
  const styles = useStyles(QuizDevToolsStyles);
  const { colors } = useTheme();
  const { definition, caption, round } = event;
  // An event is about a definition or a caption. What both have, the id and the translation, is
  // read from here.
  const record = definition ?? caption;
  if (!record) {
    return (
      <View style={[styles.event, style]}>
        <Text style={[styles.translation, styles.error]}>Error: undefined event's data type.</Text>
        {children}
      </View>
    );
  }

  const titles = new TitlePreparator();
  const section = SECTIONS[event.section] ?? OTHER_SECTION;
  // If no color is given, this is `false`, which React Native skips in a list of styles. It comes
  // last in each list, because later styles override earlier ones.
  const ownColor = color !== undefined && { color };
  return (
    <View style={[styles.event, style]}>
      <View style={styles.question}>
        <FittedText text={nameOfQuestion(event)} style={[styles.questionName, ownColor]} />
        <FittedText text={`(${record.id})`} style={[styles.translation, ownColor]} />
      </View>
      <View style={styles.asked}>
        <Text style={[styles.title, ownColor]}>
          {caption
            ? titles.getGluedSentence(caption, " ", round)
            : titles.getDefinitionTitle(definition, round)}
        </Text>
        <Text style={[styles.translation, ownColor]}>{record.translation}</Text>
      </View>
      <Text style={[styles.section, { color: color ?? colors[section.color] }]}>
        {section.title}
      </Text>
      {children}
    </View>
  );
};
