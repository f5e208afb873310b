import { Image } from "expo-image";
import { ScrollView, Text, useWindowDimensions } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface PageMessageProps {
  /** Shown instead of the smiley, in a larger size. The text below it is smaller. */
  picture?: number;
  title?: string;
  text: string;
  /** Something that the learner can do now, such as trying again. */
  button?: { title: string; onPress: () => void };
}

/** In landscape, windows lower than this have little room for a message. */
const LOW_WINDOW = 640;

/** Fills a page that has nothing to show, and explains why. Scrolls if it doesn't fit. */
export const PageMessage = ({ picture, title, text, button }: PageMessageProps) => {
  const styles = useStyles(PageMessageStyles);
  const window = useWindowDimensions();
  const isLow = window.height < Math.min(window.width, LOW_WINDOW);
  return (
    <ScrollView
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.container, isLow && styles.lowContainer]}
    >
      <Image
        source={picture ?? IMAGE_ASSETS.ICO_SMILE_POSITIVE}
        aria-hidden
        style={[styles.picture, !!picture && styles.largePicture, isLow && styles.lowPicture]}
      />
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <Text style={[styles.text, !!picture && styles.smallText]}>{text}</Text>
      {button && <RoundedButton {...button} style={styles.button} />}
    </ScrollView>
  );
};

/** Fills a page whose data couldn't be loaded. */
export const FailureMessage = ({ failure, reload }: { failure: string; reload: () => void }) => (
  <PageMessage text={failure} button={{ title: _("Try again"), onPress: reload }} />
);

const PageMessageStyles = createStyleSheet(({ colors, fonts }) => ({
  container: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 32 },
  picture: { width: { S_0: 88, L_744: 120 }, aspectRatio: 1, marginBottom: 20 },
  largePicture: { width: { S_0: 132, L_744: 150 } },
  lowContainer: { paddingVertical: 8 },
  lowPicture: { width: { S_0: 36, XXL_1024: 56 }, marginBottom: 4 },
  title: {
    marginBottom: 8,
    color: colors.text,
    fontSize: fonts.size.xxl,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
  },
  text: {
    maxWidth: { S_0: 280, L_744: 405 },
    color: colors.text,
    fontSize: fonts.size.l,
    textAlign: "center",
  },
  smallText: { fontSize: fonts.size.m },
  button: { marginTop: 24, minWidth: 180 },
}));
