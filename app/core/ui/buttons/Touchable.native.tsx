import { Pressable } from "react-native";
import type { TouchableProps } from "./TouchableProps";

/** The kit's own prepares an animation, of which a list with many cells would have many. */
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
