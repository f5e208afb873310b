import { useWindowDimensions } from "react-native";

const LOW_WINDOW = 480;

/** True for phones in landscape. Pages use smaller components there, or place them side by side. */
export const useIsLowWindow = () => useWindowDimensions().height < LOW_WINDOW;
