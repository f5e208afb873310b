import type { ComponentType } from "react";
import { type ColorValue, type StyleProp, TouchableOpacity, type ViewStyle } from "react-native";
import type { IconProps } from "@/core/ui/icons/IconFrame";
import { useStyles } from "@/core/ui/theme";
import { RootNavigationStyles } from "./RootNavigationStyles";

interface BarButtonProps {
  /** For screen readers. */
  name: string;
  Icon: ComponentType<IconProps>;
  color?: ColorValue;
  onPress: () => void;
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export const BarButton = ({ name, Icon, color, style, ...presses }: BarButtonProps) => {
  const styles = useStyles(RootNavigationStyles);
  return (
    <TouchableOpacity
      {...presses}
      role="button"
      aria-label={name}
      style={[styles.headerItem, style]}
    >
      <Icon style={styles.headerItemIcon} color={color ?? styles.headerItem.color} />
    </TouchableOpacity>
  );
};
