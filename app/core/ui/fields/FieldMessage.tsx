import { Text, View } from "react-native";
import { useStyles } from "../theme";
import { TextFieldIconStyles } from "./TextFieldIconStyles";

/** Keeps its place while there is nothing to say, so that a form doesn't jump. */
export const FieldMessage = ({ text, isError }: { text?: string; isError: boolean }) => {
  const styles = useStyles(TextFieldIconStyles);
  return (
    <View style={styles.messageLine} aria-live="polite">
      {!!text && <Text style={[styles.message, isError && styles.messageOfError]}>{text}</Text>}
    </View>
  );
};
