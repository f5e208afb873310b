/*
 * Draws a screen's header: a title between two sides that can each hold a button.
 * `NavigationHeader` turns its props into a left and a right slot, each slot becomes a custom
 * component, a link or a back arrow, and `NavigationHeaderCore` supplies the bar and the room for
 * the status bar. The sides also hold invisible copies of each other's link, so that their widths
 * match. Without an `onPress`, a default button goes back through the navigator found in the React
 * context.
 */
import { NavigationContext, NavigationRouteContext } from "@react-navigation/native";
import { memo, type ReactNode, useContext } from "react";
import { Text, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { AppNavigator } from "@/core/navigator/AppNavigator";
import type { ScreenNavigation } from "@/core/navigator/ScreenNavigation";
import { _ } from "@/i18n/_";
import { LinkButton } from "../buttons/LinkButton";
import { Touchable } from "../buttons/Touchable";
import { QVSvgArrow } from "../icons/QVSvgArrow";
import { FittedText } from "../text/FittedText";
import { LARGEST_TEXT_SCALE } from "../text/largestTextScale";
import { createStyleSheet, useStyles } from "../theme";

/** One side of the header. Shows `component`, or else a default button. */
export interface HeaderSlot {
  component?: ReactNode;
  /** For the default button. If undefined, the button goes back. */
  onPress?: () => void;
  /** Turns the default button from a back arrow into a link with this text. */
  title?: string;
  /**
   * Affects the default button only; a `component` has to handle it itself.
   */
  disabled?: boolean;
}

interface NavigationHeaderProps extends Omit<NavigationHeaderCoreProps, "children"> {
  /**
   * An undefined or empty title leaves out the center.
   */
  title?: string;
  /** If undefined, shows a back button; if null, nothing. */
  leftButton?: HeaderSlot | null;
  /** If undefined or null, shows nothing; if empty (`{}`), a "Done" link. */
  rightButton?: HeaderSlot | null;
  /**
   * False removes the left button even if `leftButton` is set.
   */
  showLeftButton?: boolean;
}

/**
 * Used for an undefined `leftButton`. A default value doesn't replace null, so null still means no
 * button.
 */
const USUAL_SLOT: HeaderSlot = {};
const SMALLEST_TITLE_SCALE = 0.65;

export const NavigationHeader = memo((props: NavigationHeaderProps) => {
  const { title, leftButton = USUAL_SLOT, rightButton, showLeftButton = true } = props;
  const styles = useStyles(NavigationHeaderStyles);
  const left = showLeftButton ? leftButton : null;
  // The spread comes second, so a given title replaces "Done": `{}` becomes a "Done" link, and `{
  // title: "Save" }` a "Save" link. Undefined and null pass through unchanged.
  const right = rightButton && { title: _("Done"), ...rightButton };
  // The width of a custom component isn't known here, so it gets no counterweight. Both sides then
  // take a fixed share instead: flex 1, 2 and 1 give the title about half of the width.
  const hasComponent = [left, right].some((slot) => slot?.component !== undefined);
  const side = hasComponent ? styles.wideSide : styles.narrowSide;

  return (
    <NavigationHeaderCore showLine={props.showLine} useSafeArea={props.useSafeArea}>
      <View style={[styles.sideContainerLeft, side]}>
        {left && <SlotButton {...left} />}
        <Counterweight slot={right} />
      </View>
      {!!title && (
        <View style={styles.centerContainer}>
          <FittedText
            text={title}
            role="heading"
            style={styles.title}
            lines={2}
            smallestScale={SMALLEST_TITLE_SCALE}
          />
        </View>
      )}
      <View style={[styles.sideContainerRight, side]}>
        {right && <SlotButton {...right} />}
        <Counterweight slot={left} />
      </View>
    </NavigationHeaderCore>
  );
});

const SlotButton = ({ component, title, onPress, disabled }: HeaderSlot) => {
  // Called before the early returns, because React needs the same hooks on each render.
  const goBack = useGoBack();
  // Null counts as a component, so it shows nothing instead of a default button.
  if (component !== undefined) return component;
  if (title === undefined) return <HeaderBackButton onPress={onPress} disabled={disabled} />;
  return <LinkButton title={title} onPress={onPress ?? goBack} disabled={disabled} />;
};

/** An invisible copy of the link on the other side, which keeps the title centered. */
const Counterweight = ({ slot }: { slot?: HeaderSlot | null }) => {
  const styles = useStyles(NavigationHeaderStyles);
  // A back arrow needs no copy, because the minimum width of a narrow side, 48, equals that of the
  // arrow's button.
  if (!slot?.title || slot.component !== undefined) return null;
  return (
    <Text
      aria-hidden
      numberOfLines={1}
      maxFontSizeMultiplier={LARGEST_TEXT_SCALE}
      style={styles.counterweight}
    >
      {slot.title}
    </Text>
  );
};

interface NavigationHeaderCoreProps {
  showLine?: boolean;
  /** Set it to false on screens that already leave room for the status bar. */
  useSafeArea?: boolean;
  children?: ReactNode;
}

export const NavigationHeaderCore = memo((props: NavigationHeaderCoreProps) => {
  const { showLine = false, useSafeArea = true, children } = props;
  const styles = useStyles(NavigationHeaderStyles);
  // Reads the context directly, since `useSafeAreaInsets` throws if there is no provider; here the
  // inset becomes 0.
  const insets = useContext(SafeAreaInsetsContext);
  // The inset is added to the height and also used as padding: with a height of 58 and an inset of
  // 40, the bar is 98 high and its content keeps 58.
  const top = useSafeArea ? (insets?.top ?? 0) : 0;

  return (
    <View
      style={[
        styles.header,
        { height: Number(styles.header.height) + top, paddingTop: top },
        showLine && styles.headerWithLine,
      ]}
    >
      <View style={styles.container}>{children}</View>
    </View>
  );
});

interface HeaderBackButtonProps {
  /** Called instead of going back. */
  onPress?: () => void;
  disabled?: boolean;
}

export const HeaderBackButton = ({ onPress, disabled = false }: HeaderBackButtonProps) => {
  const styles = useStyles(NavigationHeaderStyles);
  const goBack = useGoBack();
  const color = disabled ? styles.backButtonTitleDisabled : styles.backButtonTitle;

  return (
    <Touchable
      role="button"
      aria-label={_("Back")}
      disabled={disabled}
      onPress={() => (onPress ?? goBack)()}
      style={styles.backButton}
    >
      <QVSvgArrow direction="left" style={[styles.backButtonIcon, color]} />
    </Touchable>
  );
};

/** Returns a function that goes back from the current screen, if there is a navigator. */
const useGoBack = () => {
  // Both contexts are undefined outside a navigator, where `useNavigation` would throw. The
  // returned function then does nothing.
  const navigation = useContext(NavigationContext) as ScreenNavigation | undefined;
  const route = useContext(NavigationRouteContext);
  return () => {
    if (navigation && route) new AppNavigator(navigation, route).back();
  };
};

/**
 * The counterweight has a height of 0, so it adds width to its side without pushing the button off
 * the vertical center.
 */
export const NavigationHeaderStyles = createStyleSheet(({ colors, fonts }) => ({
  header: {
    height: { S_0: 58, M_390: 60, L_744: 64 },
    backgroundColor: colors.navigationBar,
  },
  headerWithLine: { borderBottomWidth: 1, borderBottomColor: colors.barLine },
  container: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
  },
  sideContainerLeft: { height: "100%", alignItems: "flex-start", justifyContent: "center" },
  sideContainerRight: { height: "100%", alignItems: "flex-end", justifyContent: "center" },
  wideSide: { flex: 1, minWidth: 40 },
  /** Only as wide as its buttons, so that the title gets the remaining width. */
  narrowSide: { flexShrink: 0, minWidth: 48, maxWidth: "36%" },
  counterweight: { height: 0, opacity: 0, marginHorizontal: 14, fontSize: fonts.size.xl },
  centerContainer: { flex: 2, height: "100%", alignItems: "center", justifyContent: "center" },
  title: {
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  backButton: { minWidth: 48, height: "100%", alignItems: "center", justifyContent: "center" },
  backButtonIcon: {
    width: { S_0: 20, L_744: 24, XXL_1024: 28 },
    height: { S_0: 20, L_744: 24, XXL_1024: 28 },
  },
  backButtonTitle: { color: colors.primarySupport },
  backButtonTitleDisabled: { color: colors.textDisabled },
  searchCenterContainer: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: { S_0: 10, L_744: 16, XXL_1024: 18 },
  },
  searchWrapper: {
    flex: 1,
    height: { S_0: 46, L_744: 52, XXL_1024: 64 },
    marginRight: 20,
    borderWidth: 1,
    borderColor: colors.barLine,
    borderRadius: 4,
    backgroundColor: colors.background,
  },
  searchField: { color: colors.text },
  searchClearIcon: { width: { S_0: 20, L_744: 22 }, height: { S_0: 20, L_744: 22 } },
}));
