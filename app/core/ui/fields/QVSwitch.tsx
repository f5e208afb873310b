import { Pressable, StyleSheet, Switch } from "react-native";
import { useTheme } from "../theme";

interface QVSwitchProps {
  /** Label for screen readers: the title of the row that contains the switch. */
  name: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
}

const THUMB = "#fff";
/** In browsers, `thumbColor` only applies to a switch that is off. */
const BROWSER_LOOK = { activeThumbColor: THUMB };

/** The switch itself is small, so a tap anywhere in its row also toggles it. */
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
        // On phones, `Switch` ignores `aria-label`.
        accessibilityLabel={name}
        thumbColor={THUMB}
        trackColor={{ false: colors.gray50, true: colors.primary }}
        {...BROWSER_LOOK}
        {...state}
      />
    </>
  );
};
