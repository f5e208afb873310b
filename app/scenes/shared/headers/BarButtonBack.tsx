/*
 * Connects the back arrow to the navigator: a press calls `back` unless the caller passes an
 * `onPress`, which then runs instead.
 */
import type { StyleProp, ViewStyle } from "react-native";
import { useAppNavigator } from "../navigation/useAppNavigator";
import { ButtonBack } from "./ButtonBack";

interface BarButtonBackProps {
  /** Takes the place of going back. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export const BarButtonBack = ({ onPress, style }: BarButtonBackProps) => {
  const navigator = useAppNavigator();
  return <ButtonBack style={style} onPress={onPress ?? (() => navigator.back())} />;
};
