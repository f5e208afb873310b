import { useWindowDimensions } from "react-native";

const LOW_WINDOW = 480;

/** That of a phone lying on its side: things are smaller there, or stand side by side. */
export const useIsLowWindow = () => useWindowDimensions().height < LOW_WINDOW;
