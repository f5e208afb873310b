import {
  type AccessibilityRole,
  type Role,
  TouchableOpacity,
  type TouchableOpacityProps,
} from "react-native";

interface TouchableProps extends TouchableOpacityProps {
  role: Role & AccessibilityRole;
}

/** Dims while it is pressed. Phones tell screen readers only the older name of its role. */
export const Touchable = (props: TouchableProps) => (
  <TouchableOpacity accessibilityRole={props.role} {...props} />
);
