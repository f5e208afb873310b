import { TouchableOpacity, View } from "react-native";
import { _ } from "@/i18n/_";
import { QVSvgArrow } from "../icons/QVSvgArrow";
import { useStyles } from "../theme";
import { PhasedProgress } from "./PhasedProgress";
import { StepHeaderStyles } from "./StepHeaderStyles";

interface HeaderProps {
  steps?: number;
  currentStep?: number;
  /** Keeps its place and shows nothing. */
  isHidden?: boolean;
  onBackButtonAction: () => void;
}

/** The header of a row of pages: a back arrow and how many pages are done. */
export const Header = (props: HeaderProps) => {
  const { steps = 0, currentStep = 0, isHidden = false, onBackButtonAction } = props;
  const styles = useStyles(StepHeaderStyles);

  return (
    <View style={[styles.header, isHidden && styles.hidden]} aria-hidden={isHidden}>
      <TouchableOpacity
        role="button"
        aria-label={_("Back")}
        disabled={isHidden}
        onPress={onBackButtonAction}
        style={styles.backButton}
        hitSlop={8}
      >
        <QVSvgArrow direction="left" style={styles.arrow} />
      </TouchableOpacity>
      {steps > 0 && (
        <View style={styles.steps}>
          <PhasedProgress steps={steps} currentStep={currentStep} />
        </View>
      )}
    </View>
  );
};
