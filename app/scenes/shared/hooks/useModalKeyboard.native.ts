import { useRef } from "react";
import type { View } from "react-native";

/** Not needed on phones, which have a back button and keep the focus on the page in front. */
export const useModalKeyboard = (_onClose: () => void) => useRef<View>(null);
