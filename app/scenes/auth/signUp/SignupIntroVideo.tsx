/*
 * Plays a muted, packaged video over the whole screen, with a cross and a button on top of it. The
 * end of the video, the cross and the button lead to the same callback, so the parent can't tell
 * whether the video was watched or skipped.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { inBackground } from "@/api/inBackground";
import { SIGNUP_VIDEOS } from "@/assets/SIGNUP_VIDEOS";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgCross } from "@/core/ui/icons/QVSvgCross";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { PackagedVideo } from "@/core/ui/video/PackagedVideo";
import { _ } from "@/i18n/_";
import { LightStatusBar } from "@/scenes/shared/overlay/LightStatusBar";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";

/** A ten-second video that introduces the app. */
export const SignupIntroVideo = ({ onComplete }: { onComplete: () => void }) => {
  const styles = useStyles(SignupIntroVideoStyles);
  // The empty dependency list ties the report to the mount, so that new renders don't count as
  // further views. It goes through `inBackground`, and nothing here waits for it.
  useEffect(() => {
    inBackground(EventSenderFactory.getEventsCollector().trackScreen("Promo Video"));
  }, []);

  return (
    <SafeAreaView style={styles.screen}>
      <LightStatusBar />
      <PackagedVideo
        source={SIGNUP_VIDEOS.SIGNUP_INTRO}
        isCovering={!DeviceInfo.isTablet()}
        isMuted
        onEnd={onComplete}
        style={styles.video}
      />
      <Touchable role="button" aria-label={_("Close")} onPress={onComplete} style={styles.cross}>
        <QVSvgCross style={styles.crossIcon} />
      </Touchable>
      <View style={styles.buttonLine}>
        <RoundedButton title={_("Skip & Sign Up")} onPress={onComplete} style={styles.button} />
      </View>
    </SafeAreaView>
  );
};

/**
 * The video is positioned absolutely and rendered before the controls, so they are drawn above it
 * and receive the touches. The cross has a larger touch area than its icon: 30 centered in 60
 * leaves 15 on either side, so with `right: 5` the icon ends 20 from the edge.
 */
const SignupIntroVideoStyles = createStyleSheet(() => ({
  screen: { flex: 1, backgroundColor: "#000" },
  video: { position: "absolute", inset: 0 },
  cross: {
    position: "absolute",
    top: 30,
    right: 5,
    width: { S_0: 60, L_744: 88 },
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  crossIcon: { width: { S_0: 30, L_744: 44 }, color: "#fff" },
  buttonLine: {
    position: "absolute",
    bottom: { S_0: 70, L_744: 100 },
    left: 0,
    right: 0,
    paddingHorizontal: 24,
    alignItems: "center",
  },
  button: { maxWidth: { S_0: 320, L_744: 420, XXL_1024: 520 } },
}));
