import { Pressable, ScrollView, View } from "react-native";
import { QVSvgChevron } from "@/core/ui/icons/QVSvgChevron";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { _ } from "@/i18n/_";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";
import type { SentenceDisplayOptions } from "../../shared/sentence/SentenceWord";
import { type OnWordPress, PlayerSentence } from "./PlayerSentence";
import { PlayPauseGround } from "./PlayPauseGround";

interface PlayerPageProps {
  caption?: CaptionType;
  highlightedDefinitionIDs: readonly number[];
  sentencesDisplayOptions: SentenceDisplayOptions;
  controller: AbstractPlayerController;
  onPrevPress: () => void;
  onNextPress: () => void;
  onWordPress?: OnWordPress;
}

/** One caption between two arrows. */
export const PlayerPage = (props: PlayerPageProps) => {
  const { caption } = props;
  const styles = useStyles(PlayerPageStyles);
  return (
    <View style={styles.page}>
      <Arrow direction="left" onPress={props.onPrevPress} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        <PlayPauseGround controller={props.controller} />
        {caption && (
          <PlayerSentence
            key={caption.id}
            caption={caption}
            displayOptions={props.sentencesDisplayOptions}
            highlightedDefinitionIDs={props.highlightedDefinitionIDs}
            onWordPress={props.onWordPress}
          />
        )}
      </ScrollView>
      <Arrow direction="right" onPress={props.onNextPress} />
    </View>
  );
};

const Arrow = ({ direction, onPress }: { direction: "left" | "right"; onPress: () => void }) => {
  const styles = useStyles(PlayerPageStyles);
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={direction === "left" ? _("Previous caption") : _("Next caption")}
      onPress={onPress}
      style={styles.arrow}
    >
      <QVSvgChevron direction={direction} size={30} color={colors.gray45Support} />
    </Pressable>
  );
};

const PADDING = { S_0: 20, L_744: 30, XXL_1024: 40 };

const PlayerPageStyles = createStyleSheet(() => ({
  page: { flex: 1, flexDirection: "row" },
  arrow: { width: 48, alignItems: "center", justifyContent: "center" },
  scroll: { flex: 1 },
  content: { flexGrow: 1, paddingVertical: PADDING, paddingHorizontal: { S_0: 4, L_744: 20 } },
}));
