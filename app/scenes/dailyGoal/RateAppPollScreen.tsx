/*
 * Shows a question with two picture buttons above a dimmed page and reports the choice as a
 * boolean. It keeps no state and doesn't close itself: the parent has to stop rendering it after
 * the answer. The dimming layer has no press handler, so a tap beside the window answers nothing.
 */
import { Image } from "expo-image";
import { Text, View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { AnimationFadeInOut } from "@/core/ui/animation/AnimationFadeInOut";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { Dialog } from "@/scenes/shared/overlay/Dialog";

interface RateAppPollScreenProps {
  title: string;
  /**
   * Gets true for "Yes" and false for "No".
   */
  onAnswer: (isLiked: boolean) => void;
}

/** A dialog that covers the page until the learner answers "Yes" or "No". */
export const RateAppPollScreen = ({ title, onAnswer }: RateAppPollScreenProps) => {
  const styles = useStyles(RateAppPollStyles);
  // The dimming layer is a sibling in front of which the dialog is drawn, not its parent;
  // otherwise, its opacity of 0.4 would fade the dialog too.
  return (
    <AnimationFadeInOut style={styles.screen}>
      <View style={styles.dim} />
      <Dialog name={title} style={styles.window}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <View style={styles.choices}>
          <Choice
            title={_("No")}
            picture={IMAGE_ASSETS.ICO_SMILE_NEGATIVE}
            onPress={() => onAnswer(false)}
          />
          <Choice
            title={_("Yes")}
            picture={IMAGE_ASSETS.ICO_SMILE_POSITIVE}
            onPress={() => onAnswer(true)}
          />
        </View>
      </Dialog>
    </AnimationFadeInOut>
  );
};

interface ChoiceProps {
  title: string;
  /**
   * A bundled image, which React Native represents as a number.
   */
  picture: number;
  onPress: () => void;
}

/**
 * The picture is hidden from screen readers, so the text alone names the button.
 */
const Choice = ({ title, picture, onPress }: ChoiceProps) => {
  const styles = useStyles(RateAppPollStyles);
  return (
    <Touchable role="button" onPress={onPress} style={styles.choice}>
      <Image source={picture} aria-hidden style={styles.smile} />
      <Text style={styles.answer}>{title}</Text>
    </Touchable>
  );
};

/**
 * Shared by the outer layer and the dimming layer, so both fill the same area. The const assertion
 * keeps "absolute" a literal type, which the style types require.
 */
const COVER = { position: "absolute", top: 0, right: 0, bottom: 0, left: 0 } as const;

/**
 * The relative maximum keeps the fixed width inside narrow windows: in one that is 330 wide, 94
 * percent gives about 310 instead of 320.
 */
const RateAppPollStyles = createStyleSheet(({ colors, fonts }) => ({
  screen: { ...COVER, zIndex: 1, alignItems: "center", justifyContent: "center" },
  dim: { ...COVER, backgroundColor: colors.blackWhite, opacity: 0.4 },
  window: {
    width: { S_0: 320, L_744: 460, XXL_1024: 500 },
    maxWidth: "94%",
    padding: { S_0: 24, L_744: 32 },
    borderRadius: 12,
    backgroundColor: colors.background,
  },
  title: {
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  choices: { flexDirection: "row", justifyContent: "space-evenly", marginTop: 20 },
  choice: { alignItems: "center", padding: 8 },
  smile: { width: { S_0: 84, L_744: 110 }, aspectRatio: 1 },
  answer: {
    marginTop: 8,
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.medium,
  },
}));
