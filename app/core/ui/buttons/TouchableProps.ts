/*
 * Makes `role` required, restricted to names valid for both role props.
 */
import type { AccessibilityRole, Role, TouchableOpacityProps } from "react-native";

export interface TouchableProps extends TouchableOpacityProps {
  role: Role & AccessibilityRole;
}
