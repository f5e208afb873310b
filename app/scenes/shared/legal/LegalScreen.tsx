import { Image } from "expo-image";
import { ScrollView } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { Privacy } from "./Privacy";
import { Terms } from "./Terms";

export enum LegalScreenType {
  TERMS,
  PRIVACY,
}

interface LegalScreenProps {
  type: LegalScreenType;
  /** Called by the close button. The parent must then remove the screen. */
  onClose: () => void;
}

/** The terms of use or the privacy policy. Both are part of the app, and only in English. */
export const LegalScreen = ({ type, onClose }: LegalScreenProps) => {
  const styles = useStyles(LegalScreenStyles);
  return (
    <SafeAreaView style={styles.screen}>
      <Touchable role="button" aria-label={_("Close")} onPress={onClose}>
        <Image source={IMAGE_ASSETS.ICO_XCIRCLE_WITH_SHADOW} style={styles.closeIcon} />
      </Touchable>
      <ScrollView contentContainerStyle={styles.content}>
        {type === LegalScreenType.TERMS ? <Terms /> : <Privacy />}
      </ScrollView>
    </SafeAreaView>
  );
};

const LegalScreenStyles = createStyleSheet(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  closeIcon: { width: { S_0: 64, L_744: 77, XXL_1024: 92 }, aspectRatio: 1 },
  content: {
    width: "100%",
    maxWidth: 900,
    alignSelf: "center",
    paddingHorizontal: { S_0: 30, L_744: 36, XXL_1024: 43 },
    paddingBottom: 40,
  },
}));
