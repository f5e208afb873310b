/*
 * Shows progress through a number of steps as a row of equal bars, and reports it to screen
 * readers as one progress bar.
 */
import { View } from "react-native";
import { useStyles } from "../theme";
import { PhasedProgressItem } from "./PhasedProgressItem";
import { PhasedProgressStyles } from "./PhasedProgressStyles";

interface PhasedProgressProps {
  steps: number;
  /** How many bars are filled. */
  currentStep: number;
}

/**
 * A `currentStep` above `steps` fills all bars and is reported as `steps`: 6 of 4 is read as 4.
 */
export const PhasedProgress = ({ steps, currentStep }: PhasedProgressProps) => {
  const styles = useStyles(PhasedProgressStyles);
  // Indexes start at 0, so with 4 steps and a `currentStep` of 2, bars 0 and 1 are filled.
  const bars = Array.from({ length: steps }, (_step, index) => index);
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={steps}
      aria-valuenow={Math.min(currentStep, steps)}
      style={styles.row}
    >
      {bars.map((index) => (
        <PhasedProgressItem key={index} isFilled={index < currentStep} />
      ))}
    </View>
  );
};
