/*
 * Draws a centered card with a close button, an optional heading and the content of the caller,
 * over a blurred background. It doesn't hide itself: the caller has to stop drawing it in
 * `onClose`.
 */
import type { ReactNode } from "react";
import { Pressable, Text, View } from "react-native";
import { QVSvgCross } from "@/core/ui/icons/QVSvgCross";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { BlurredBackground } from "@/scenes/shared/overlay/BlurredBackground";
import { Dialog } from "@/scenes/shared/overlay/Dialog";

interface DevToolsLayoutProps {
  /**
   * Used both as the name of the dialog and as the heading, which is left out if there is no
   * title.
   */
  title?: string;
  /**
   * Shared by the dialog, the background and the close button.
   */
  onClose: () => void;
  children?: ReactNode;
}

/** A dialog on top of the page. Pressing the background closes it. */
export const DevToolsLayout = ({ title, onClose, children }: DevToolsLayoutProps) => {
  const styles = useStyles(DevToolsLayoutStyles);
  return (
    <Dialog name={title} onClose={onClose} style={styles.screen}>
      <BlurredBackground onClose={onClose}>
        <View style={styles.middle}>
          <View style={styles.card}>
            <Pressable role="button" aria-label="Close" onPress={onClose} style={styles.close}>
              <QVSvgCross isThin style={styles.closeIcon} />
            </Pressable>
            {!!title && (
              <Text role="heading" style={styles.title}>
                {title}
              </Text>
            )}
            {children}
          </View>
        </View>
      </BlurredBackground>
    </Dialog>
  );
};

/**
 * `box-none` lets presses beside the card reach the background, which closes the dialog. The close
 * button needs its `zIndex`, as the title is drawn after it. The button reaches 4 + 48 = 52 from
 * the edge of the card, and the title starts at 16 + 36 = 52, so they don't overlap.
 */
const DevToolsLayoutStyles = createStyleSheet(({ colors, fonts }) => ({
  screen: { flex: 1 },
  middle: { flex: 1, alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
  card: {
    width: "80%",
    maxWidth: { S_0: 320, L_744: 420 },
    maxHeight: "96%",
    padding: 16,
    borderRadius: 16,
    backgroundColor: colors.background,
  },
  close: {
    position: "absolute",
    top: 4,
    right: 4,
    zIndex: 1,
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
  },
  closeIcon: { width: 30, height: 30, color: colors.primarySupport },
  title: {
    marginBottom: 16,
    paddingHorizontal: 36,
    color: colors.text,
    fontSize: 18,
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
}));
