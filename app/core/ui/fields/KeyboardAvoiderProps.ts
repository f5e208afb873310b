/*
 * Holds the props and the filling style that both `KeyboardAvoider` implementations share.
 */
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export interface KeyboardAvoiderProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const FILLING: ViewStyle = { flex: 1 };
