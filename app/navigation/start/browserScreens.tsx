import { View, type ViewProps } from "react-native";

interface ScreenProps extends ViewProps {
  activityState: number;
}

const HIDDEN = 0;

/**
 * Replaces `react-native-screens` in browsers (see `metro.config.js`), which only need these few
 * lines of that package.
 */
export const Screen = ({ activityState, style, ...view }: ScreenProps) => (
  <View {...view} style={[style, { display: activityState === HIDDEN ? "none" : "flex" }]} />
);
export const ScreenContainer = View;

export const screensEnabled = () => true;
export const enableScreens = () => {};
export const enableFreeze = () => {};
