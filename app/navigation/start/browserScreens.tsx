import { View, type ViewProps } from "react-native";

interface ScreenProps extends ViewProps {
  activityState: number;
}

const HIDDEN = 0;

/**
 * Stands for `react-native-screens` in browsers (see `metro.config.js`), which have no such views of
 * their own: of all the code in that package they need these lines.
 */
export const Screen = ({ activityState, style, ...view }: ScreenProps) => (
  <View {...view} style={[style, { display: activityState === HIDDEN ? "none" : "flex" }]} />
);
export const ScreenContainer = View;

export const screensEnabled = () => true;
export const enableScreens = () => {};
export const enableFreeze = () => {};
