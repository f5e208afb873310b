import { useWindowDimensions } from "react-native";

const SHORT_WINDOW = 480;

/** True for phones in landscape. Pages use smaller components there, or place them side by side. */
export const useIsShortWindow = () => useWindowDimensions().height < SHORT_WINDOW;
