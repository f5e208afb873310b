import type { StyleProp, ViewStyle } from "react-native";
import { EntityType } from "@/core/shared/EntityType";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgAudio, QVSvgAudioType } from "@/core/ui/icons/QVSvgAudio";
import { QVSvgPlay } from "@/core/ui/icons/QVSvgPlay";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface PlayEntityButtonProps {
  type?: EntityType;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A play button for the middle of a poster. */
export const PlayEntityButton = ({ type, onPress, style }: PlayEntityButtonProps) => {
  const styles = useStyles(PlayButtonStyles);
  return (
    <Touchable
      role="button"
      aria-label={_("Play")}
      onPress={onPress}
      style={[styles.button, style]}
    >
      {type === EntityType.AUDIO ? (
        <QVSvgAudio type={QVSvgAudioType.CLEAR} color="#fff" style={styles.icon} />
      ) : (
        <QVSvgPlay color="#fff" style={styles.icon} />
      )}
    </Touchable>
  );
};

const PlayButtonStyles = createStyleSheet(() => ({
  button: { width: { S_0: 72, L_744: 96, XXL_1024: 120 }, aspectRatio: 1 },
  icon: { width: "100%", height: "100%" },
}));
