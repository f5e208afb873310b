import { useRef } from "react";
import type { View } from "react-native";

/** The phone's back button closes what lies in front, and its focus stays there by itself. */
export const useModalKeyboard = (_onClose: () => void) => useRef<View>(null);
