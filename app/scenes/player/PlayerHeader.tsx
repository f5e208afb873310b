import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { User } from "@/core/session/User";
import { QVSvgSubtitles } from "@/core/ui/icons/QVSvgSubtitles";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { BarButton, ButtonBack } from "@/scenes/shared/headers/BarButton";
import { WordsAddedCounter } from "@/scenes/shared/headers/WordsAddedCounter";
import { LightStatusBar } from "@/scenes/shared/overlay/LightStatusBar";

interface PlayerHeaderProps {
  contentId: number;
  contentType: "video" | "audio";
  /** Only shown for audio. */
  title?: string;
  hideWordsCounter?: boolean;
  onBackPress: () => void;
  onSettingsPress: () => void;
}

/** The header of a player. For videos, it is black. */
export const PlayerHeader = (props: PlayerHeaderProps) => {
  const { contentId, contentType, title, hideWordsCounter = false } = props;
  const styles = useStyles(PlayerHeaderStyles);
  const { top, left, right } = useSafeAreaInsets();
  const isVideo = contentType === "video";
  const color = isVideo ? "#fff" : undefined;

  return (
    <View
      style={[
        styles.header,
        isVideo && styles.videoHeader,
        { paddingTop: top, marginLeft: left, marginRight: right },
      ]}
    >
      {isVideo && <LightStatusBar />}
      <ButtonBack color={color} onPress={props.onBackPress} />
      <View style={styles.middle}>
        {!isVideo && !!title && <FittedText text={title} role="heading" style={styles.title} />}
      </View>
      {!hideWordsCounter && (
        <WordsAddedCounter contentId={contentId} userId={User.getCurrent().id} color={color} />
      )}
      <BarButton
        name={_("Subtitles")}
        Icon={QVSvgSubtitles}
        color={color}
        onPress={props.onSettingsPress}
      />
    </View>
  );
};

const PlayerHeaderStyles = createStyleSheet(({ colors, fonts }) => ({
  header: {
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: { S_0: 16, L_744: 24 },
    backgroundColor: colors.background,
  },
  videoHeader: { backgroundColor: "#000" },
  middle: { flex: 1 },
  title: {
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
  },
}));
