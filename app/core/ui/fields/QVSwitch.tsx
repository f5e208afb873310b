import { Pressable, StyleSheet, Switch } from "react-native";
import { useTheme } from "../theme";

interface QVSwitchProps {
  /** For screen readers: the title of the row that holds the switch. */
  name: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
}

const THUMB = "#fff";
/** Browsers ask for the colour of a switch that is on by a name of their own. */
const BROWSER_LOOK = { activeThumbColor: THUMB };

/** Too small for some fingers, so that a tap on any place of its row moves it, too. */
export const QVSwitch = ({ name, ...state }: QVSwitchProps) => {
  const { colors } = useTheme();
  return (
    <>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={state.disabled}
        onPress={() => state.onValueChange(!state.value)}
        style={StyleSheet.absoluteFill}
      />
      <Switch
        // On phones a switch knows no `aria-label`.
        accessibilityLabel={name}
        thumbColor={THUMB}
        trackColor={{ false: colors.gray50, true: colors.primary }}
        {...BROWSER_LOOK}
        {...state}
      />
    </>
  );
};
