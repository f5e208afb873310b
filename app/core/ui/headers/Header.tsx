/*
 * Draws the top of a page in a sequence: a back button and, if there are steps, a row of bars that
 * fill up one by one. The caller owns the position in the sequence; nothing here stores or changes
 * it, and a press only calls `onBackButtonAction`.
 */
import { View } from "react-native";
import { _ } from "@/i18n/_";
import { Touchable } from "../buttons/Touchable";
import { QVSvgArrow } from "../icons/QVSvgArrow";
import { createStyleSheet, useStyles } from "../theme";

interface HeaderProps {
  /**
   * At 0, the default, the progress is left out.
   */
  steps?: number;
  currentStep?: number;
  /** Makes the header invisible, but keeps its space. */
  isHidden?: boolean;
  onBackButtonAction: () => void;
}

/** The header of a page in a sequence, such as the sign-up: a back button and the progress. */
export const Header = (props: HeaderProps) => {
  // Opacity alone would leave the back button pressable and readable, so `isHidden` also disables
  // it and hides the header from screen readers.
  const { steps = 0, currentStep = 0, isHidden = false, onBackButtonAction } = props;
  const styles = useStyles(StepHeaderStyles);

  return (
    <View style={[styles.header, isHidden && styles.hidden]} aria-hidden={isHidden}>
      <Touchable
        role="button"
        aria-label={_("Back")}
        disabled={isHidden}
        onPress={onBackButtonAction}
        style={styles.backButton}
      >
        <QVSvgArrow direction="left" style={styles.arrow} />
      </Touchable>
      {steps > 0 && (
        <View style={styles.steps}>
          <PhasedProgress steps={steps} currentStep={currentStep} />
        </View>
      )}
    </View>
  );
};

interface PhasedProgressProps {
  steps: number;
  /** Number of filled bars. */
  currentStep: number;
}

const PhasedProgress = ({ steps, currentStep }: PhasedProgressProps) => {
  const styles = useStyles(PhasedProgressStyles);
  // For 5 steps and a `currentStep` of 2, the bars 0 and 1 are filled. A `currentStep` of 7 fills
  // all five, and the announced value is capped at 5.
  const bars = Array.from({ length: steps }, (_step, index) => index);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={_("Progress")}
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

/**
 * The fill is always rendered and only changes its width from 0 to 100%, clipped by the rounded
 * bar.
 */
const PhasedProgressItem = ({ isFilled = false }: { isFilled?: boolean }) => {
  const styles = useStyles(PhasedProgressStyles);
  return (
    <View style={styles.bar}>
      <View style={[styles.fill, isFilled && styles.fillOfDoneStep]} />
    </View>
  );
};

/**
 * With a margin of -6 on each side, the button of 48 takes up 36.
 */
const StepHeaderStyles = createStyleSheet(({ colors }) => ({
  header: { flexDirection: "row", alignItems: "center", width: "100%" },
  hidden: { opacity: 0 },
  backButton: {
    width: 48,
    height: 48,
    // Negative, because the touch area is larger than the space that the button takes up.
    margin: { S_0: -6, XXL_1024: -1 },
    alignItems: "center",
    justifyContent: "center",
  },
  arrow: {
    width: { S_0: 19, XXL_1024: 26 },
    height: { S_0: 19, XXL_1024: 26 },
    color: colors.primarySupport,
  },
  steps: { flex: 1 },
}));

/**
 * Each bar has the gap on its right, the last one too.
 */
const PhasedProgressStyles = createStyleSheet(({ colors }) => ({
  row: {
    width: "100%",
    height: { S_0: 4, L_744: 5, XXL_1024: 7 },
    flexShrink: 1,
    flexDirection: "row",
    justifyContent: "space-between",
  },
  bar: {
    flex: 1,
    marginRight: { S_0: 6, L_744: 8, XXL_1024: 10 },
    borderRadius: 5,
    backgroundColor: colors.progressBackground,
    overflow: "hidden",
  },
  fill: { width: 0, height: "100%", backgroundColor: colors.success },
  fillOfDoneStep: { width: "100%" },
}));
