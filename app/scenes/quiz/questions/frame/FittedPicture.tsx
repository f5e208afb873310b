import { type ReactNode, useContext } from "react";
import { View } from "react-native";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import { Essential } from "./Essential";
import { Column } from "./fitting";

const WIDTH = { S_0: 200, M_390: 239, L_744: 280, XXL_1024: 360 };
const RATIO = 16 / 9;
/** In layout points. Smaller pictures are left out, because the play button would cover them. */
const LEAST_HEIGHT = 72;

interface FittedPictureProps {
  /** False for the pictures of a carousel that are out of sight. */
  isCurrent?: boolean;
  children: ReactNode;
}

/**
 * A picture that shrinks, and then disappears, if the question needs the room. `Essential` prevents
 * the badge for a right answer from covering it.
 */
export const FittedPicture = ({ isCurrent = true, children }: FittedPictureProps) => {
  const styles = useStyles(FittedPictureStyles);
  const { picture, pictureHeight } = useContext(Column);
  const width = Math.min(useBreakpointValue(WIDTH), pictureHeight * RATIO);
  if (width < LEAST_HEIGHT * RATIO) return null;
  return (
    <View ref={isCurrent ? picture : undefined} collapsable={false}>
      <Essential style={[styles.picture, { width }]}>{children}</Essential>
    </View>
  );
};

const FittedPictureStyles = createStyleSheet(() => ({
  /** Has a height of its own, because a clip that is playing only adapts to a new width later. */
  picture: { aspectRatio: RATIO, alignSelf: "center", borderRadius: 12, overflow: "hidden" },
}));
