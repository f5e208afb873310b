import { memo, type ReactNode } from "react";
import { Text, View } from "react-native";
import { _ } from "@/i18n/_";
import { LinkButton } from "../buttons/LinkButton";
import { LARGEST_TEXT_SCALE } from "../text/largestTextScale";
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
          <Text
            role="heading"
            numberOfLines={2}
            maxFontSizeMultiplier={LARGEST_TEXT_SCALE}
            style={styles.title}
          >
            {title}
          </Text>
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
