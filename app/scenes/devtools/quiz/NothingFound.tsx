/*
 * Tells the user that a list is empty, in place of the list in both tabs.
 */
import { Text, View } from "react-native";
import { useStyles } from "@/core/ui/theme";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";

export const NothingFound = () => {
  const styles = useStyles(QuizDevToolsStyles);
  return (
    <View style={styles.nothing}>
      <Text style={styles.title}>Nothing to show</Text>
    </View>
  );
};
