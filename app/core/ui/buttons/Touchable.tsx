import { TouchableOpacity } from "react-native";
import type { TouchableProps } from "./TouchableProps";

/** Dims while it is pressed. */
export const Touchable = (props: TouchableProps) => <TouchableOpacity {...props} />;
