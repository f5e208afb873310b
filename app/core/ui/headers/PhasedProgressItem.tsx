/*
 * One bar of the progress row: a track holding a fill that is either zero or full width, never
 * partial.
 */
import { View } from "react-native";
import { useStyles } from "../theme";
import { PhasedProgressStyles } from "./PhasedProgressStyles";

export const PhasedProgressItem = ({ isFilled = false }: { isFilled?: boolean }) => {
  const styles = useStyles(PhasedProgressStyles);
  return (
    <View style={styles.bar}>
      <View style={[styles.fill, isFilled && styles.fillOfDoneStep]} />
    </View>
  );
};
