import { Platform } from "react-native";

/** The phone moves opacity and place without the application's code; a browser warns about it. */
export const hasNativeDriver = Platform.OS !== "web";
