/*
 * Draws the wide play button that `PlaylistItems` puts above its list. It holds no state: what a
 * press does is up to `onPress`.
 */
import { Text, View } from "react-native";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgPlay } from "@/core/ui/icons/QVSvgPlay";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

export const PlaylistPlayButton = ({ onPress }: { onPress: () => void }) => {
  const styles = useStyles(PlaylistPlayButtonStyles);
  return (
    <View style={styles.row}>
      <Touchable role="button" onPress={onPress} style={styles.button}>
        <QVSvgPlay color="#fff" style={styles.icon} />
        <Text style={styles.title}>{_("Play")}</Text>
      </Touchable>
    </View>
  );
};

/**
 * Objects with keys such as `S_0` give one value per size class, while plain numbers apply to all
 * of them. The button fills the row up to `maxWidth`, which is 380 for `S_0` and 500 for
 * `XXL_1024`; beyond that, `alignSelf` keeps it centred.
 */
const PlaylistPlayButtonStyles = createStyleSheet(({ colors, fonts }) => ({
  row: {
    paddingTop: 4,
    paddingBottom: 12,
    paddingHorizontal: { S_0: 15, L_744: 20, XXL_1024: 32 },
  },
  button: {
    width: "100%",
    maxWidth: { S_0: 380, L_744: 450, XXL_1024: 500 },
    height: { S_0: 48, L_744: 52, XXL_1024: 54 },
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "center",
    justifyContent: "center",
    gap: 8,
    borderRadius: 12,
    backgroundColor: colors.primary,
  },
  icon: { width: { S_0: 12, L_744: 13, XXL_1024: 15 } },
  title: { color: "#fff", fontSize: fonts.size.l, fontWeight: fonts.weight.semiBold },
}));
