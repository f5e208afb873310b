import { memo, type ReactNode } from "react";
import { View } from "react-native";
import { _ } from "@/i18n/_";
import { LinkButton } from "../buttons/LinkButton";
import { FittedText } from "../text/FittedText";
import { useStyles } from "../theme";
import { HeaderBackButton } from "./HeaderBackButton";
import { NavigationHeaderCore, type NavigationHeaderCoreProps } from "./NavigationHeaderCore";
import { NavigationHeaderStyles } from "./NavigationHeaderStyles";
import { useGoBack } from "./useGoBack";

/** Without a `component` the header builds the slot's usual button. */
export interface HeaderSlot {
  component?: ReactNode;
  /** Of the usual button, which otherwise goes back. */
  onPress?: () => void;
}

interface NavigationHeaderProps extends Omit<NavigationHeaderCoreProps, "children"> {
  title?: string;
  /** Left out: a back button. Null: nothing. */
  leftButton?: HeaderSlot | null;
  /** Left out: nothing. An empty record: a "Done" link. */
  rightButton?: HeaderSlot | null;
  showLeftButton?: boolean;
}

const USUAL_SLOT: HeaderSlot = {};
const SMALLEST_TITLE_SCALE = 0.65;

export const NavigationHeader = memo((props: NavigationHeaderProps) => {
  const { title, leftButton = USUAL_SLOT, rightButton, showLeftButton = true } = props;
  const styles = useStyles(NavigationHeaderStyles);
  const goBack = useGoBack();

  return (
    <NavigationHeaderCore showLine={props.showLine} useSafeArea={props.useSafeArea}>
      <View style={styles.sideContainerLeft}>
        {showLeftButton &&
          leftButton &&
          (leftButton.component ?? <HeaderBackButton onPress={leftButton.onPress} />)}
      </View>
      <View style={styles.centerContainer}>
        {!!title && (
          <FittedText
            text={title}
            role="heading"
            style={styles.title}
            smallestScale={SMALLEST_TITLE_SCALE}
          />
        )}
      </View>
      <View style={styles.sideContainerRight}>
        {rightButton &&
          (rightButton.component ?? (
            <LinkButton title={_("Done")} onPress={rightButton.onPress ?? goBack} />
          ))}
      </View>
    </NavigationHeaderCore>
  );
});
