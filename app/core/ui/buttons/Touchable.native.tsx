import { Pressable } from "react-native";
import type { TouchableProps } from "./TouchableProps";

/** Dims while it is pressed. `TouchableOpacity` would slow down long lists. */
export const Touchable = (props: TouchableProps) => {
  const { role, style, activeOpacity = 0.2, delayPressIn, ...rest } = props;
  return (
    <Pressable
      {...rest}
      role={role}
      unstable_pressDelay={delayPressIn}
      style={({ pressed }) => (pressed ? [style, { opacity: activeOpacity }] : style)}
    />
  );
};
