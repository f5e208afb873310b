import { type ReactNode, useState } from "react";
import { Animated, Easing, Pressable, ScrollView, useWindowDimensions, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { DetailsButton, DetailsButtonType } from "@/content/details/detailsButtons";
import type { ScreenFrame } from "@/core/routes/RouteParams";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { BLUR_BEHIND, canBlur } from "@/scenes/shared/overlay/BLUR_BEHIND";
import { Dialog } from "@/scenes/shared/overlay/Dialog";
import { LightStatusBar } from "@/scenes/shared/overlay/LightStatusBar";
import { ButtonsGroup } from "./ButtonsGroup";
import { ContentDetailsHeader, type ContentDetailsHeaderProps } from "./ContentDetailsHeader";
import { DetailedInformation } from "./DetailedInformation";
import { DETAILS_WIDTH, DetailsPoster } from "./DetailsPoster";
import { OpaqueTouchingView } from "./OpaqueTouchingView";
import { useGrowingPoster } from "./useGrowingPoster";

interface ContentDetailedPageProps extends Omit<ContentDetailsHeaderProps, "onBackPress"> {
  /** While true, only the dimmed page behind this one is visible. */
  isLoading: boolean;
  /**
   * False while only the item's poster and title are known, from the card that was pressed. True
   * when the item has been loaded from the database.
   */
  isComplete: boolean;
  /** The frame of the pressed poster, from which this page's poster grows. */
  layout?: ScreenFrame;
  buttons: readonly DetailsButton[];
  /** Shown instead of the buttons if the item couldn't be loaded. */
  message: ReactNode;
  onButtonPress: (type: DetailsButtonType) => void;
  onPosterPress: () => void;
  onClose: () => void;
}

const CLOSING_TIME = 150;
/**
 * If a landscape window is less than this high, as on a phone, the buttons are beside the poster.
 * Under it, they would be out of sight.
 */
const SHORT_WINDOW = 900;
/**
 * Narrower windows, such as half of a phone's screen, have no room for buttons next to the poster.
 */
const NARROW_WINDOW = 560;

/**
 * The details of an item, on top of the page from which they were opened. Pressing the background
 * closes them.
 */
export const ContentDetailedPage = (props: ContentDetailedPageProps) => {
  const { entity, isLoading, isComplete, layout, buttons, message, onClose, ...header } = props;
  const styles = useStyles(ContentDetailsStyles);
  const { width, height } = useWindowDimensions();
  const isSideways = height < SHORT_WINDOW && width > Math.max(height, NARROW_WINDOW);
  const [opacity] = useState(() => new Animated.Value(1));
  const { poster, motion, isInPlace } = useGrowingPoster(!isLoading, layout);
  const whole = isComplete ? entity : undefined;
  const [isClosing, setIsClosing] = useState(false);
  const close = () => {
    setIsClosing(true);
    Animated.timing(opacity, {
      toValue: 0,
      duration: CLOSING_TIME,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    }).start(({ finished }) => {
      // `finished` is false if closing the page twice has restarted the animation. Calling
      // `onClose` twice would also close the page behind this one.
      if (finished) onClose();
    });
  };

  return (
    <Animated.View style={[styles.screen, { opacity }, isClosing && styles.closing]}>
      <LightStatusBar />
      {/* Only blurs the background after the poster's animation, because blurring is slow. */}
      <Dialog
        name={entity?.getTitle()}
        onClose={close}
        style={[styles.backdrop, isInPlace && BLUR_BEHIND]}
      >
        {!isLoading && (
          <SafeAreaView style={styles.page}>
            <ContentDetailsHeader entity={whole} onBackPress={close} {...header} />
            <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scroll}>
              {/* Keyboards and screen readers use the back button in the header instead. */}
              <Pressable
                accessible={false}
                tabIndex={-1}
                onPress={close}
                style={[styles.content, isSideways && styles.sideways]}
              >
                <View style={styles.item}>
                  <Animated.View ref={poster} style={[styles.poster, motion]}>
                    <DetailsPoster entity={entity} onPress={props.onPosterPress} />
                  </Animated.View>
                  <DetailedInformation entity={whole} isVisible={isInPlace} />
                </View>
                {/* Always there, so that the poster doesn't move when the buttons appear. */}
                <View style={styles.buttons}>
                  {isInPlace && buttons.length > 0 && (
                    <OpaqueTouchingView>
                      <ButtonsGroup
                        buttons={buttons}
                        isBeside={isSideways}
                        onButtonPress={props.onButtonPress}
                      />
                    </OpaqueTouchingView>
                  )}
                  {isInPlace && message && (
                    <OpaqueTouchingView>
                      <View style={[styles.message, !isSideways && styles.messageBelow]}>
                        {message}
                      </View>
                    </OpaqueTouchingView>
                  )}
                </View>
              </Pressable>
            </ScrollView>
          </SafeAreaView>
        )}
      </Dialog>
    </Animated.View>
  );
};

const ContentDetailsStyles = createStyleSheet(({ colors }) => ({
  screen: { flex: 1 },
  /** Disables all controls while the page fades out. */
  closing: { pointerEvents: "box-only" },
  backdrop: {
    flex: 1,
    backgroundColor: canBlur ? "rgba(12, 18, 24, 0.8)" : "rgba(12, 18, 24, 0.93)",
  },
  page: { flex: 1 },
  scroll: { flexGrow: 1 },
  content: {
    flexGrow: 1,
    alignItems: "center",
    paddingTop: { S_0: 10, L_744: 60, XXL_1024: 80 },
    paddingBottom: 32,
    paddingHorizontal: 10,
  },
  sideways: {
    flexDirection: "row",
    alignItems: "flex-start",
    justifyContent: "center",
    gap: 24,
    paddingTop: 10,
  },
  item: { flexShrink: 1, maxWidth: "100%", alignItems: "center" },
  buttons: { ...DETAILS_WIDTH, flexShrink: 1 },
  message: { borderRadius: 15, backgroundColor: colors.cellProgress },
  messageBelow: { marginTop: 16 },
  poster: { maxWidth: "100%" },
}));
