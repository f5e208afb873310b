/*
 * Shows a grid of genre tiles, of which the learner must choose at least one, and sends the choice
 * to the server. The page holds the chosen keys, and the tiles keep no state: they get a flag and
 * a callback, and a press changes the page's list. The "Continue" button then sends that list
 * while the parent shows its loading state. The parent hears of completion after a successful
 * request; a failure leaves the learner here with the choice intact.
 */
import { Image } from "expo-image";
import { useState } from "react";
import { Pressable, Text, View } from "react-native";
import { ErrorManager } from "@/api/ErrorManager";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { LogTag } from "@/core/shared/LogTag";
import { QVSvgCheckCircle } from "@/core/ui/icons/QVSvgCheckCircle";
import { LARGEST_TEXT_SCALE } from "@/core/ui/text/largestTextScale";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { SignupPageLayout } from "./SignupPageLayout";

interface SignupGenre {
  /** The server's type and ID of the genre, such as "topic_3" or "format_2". */
  key: string;
  /**
   * Passes through `_` when a tile renders, so the list below can be built once, when the module
   * loads.
   */
  name: string;
  picture: number;
}

/**
 * The tiles appear in this order. The keys must be unique, because a key is both the React key of
 * a tile and its identity in the chosen list.
 */
const SIGNUP_GENRES: readonly SignupGenre[] = [
  {
    key: "topic_3",
    name: uiText("Everyday life"),
    picture: IMAGE_ASSETS.SIGNUP_GENRE_EVERYDAY_LIFE,
  },
  {
    key: "format_2",
    name: uiText("Music Videos"),
    picture: IMAGE_ASSETS.SIGNUP_GENRE_MUSIC_VIDEOS,
  },
  {
    key: "topic_12",
    name: uiText("Arts and Entertainment"),
    picture: IMAGE_ASSETS.SIGNUP_GENRE_ARTS,
  },
  {
    key: "format_1",
    name: uiText("Movie Trailer"),
    picture: IMAGE_ASSETS.SIGNUP_GENRE_TRAILER,
  },
  { key: "format_9", name: uiText("Shows"), picture: IMAGE_ASSETS.SIGNUP_GENRE_SHOWS },
  { key: "topic_1", name: uiText("Business"), picture: IMAGE_ASSETS.SIGNUP_GENRE_BUSINESS },
  { key: "topic_16", name: uiText("Food and Cuisine"), picture: IMAGE_ASSETS.SIGNUP_GENRE_FOOD },
  { key: "topic_17", name: uiText("Kids"), picture: IMAGE_ASSETS.SIGNUP_GENRE_KIDS },
  { key: "topic_2", name: uiText("Culture"), picture: IMAGE_ASSETS.SIGNUP_GENRE_CULTURE },
  {
    key: "topic_11",
    name: uiText("Health and Lifestyle"),
    picture: IMAGE_ASSETS.SIGNUP_GENRE_HEALTH,
  },
  {
    key: "topic_4",
    name: uiText("Politics and Society"),
    picture: IMAGE_ASSETS.SIGNUP_GENRE_POLITICS,
  },
  {
    key: "topic_5",
    name: uiText("Science and Tech"),
    picture: IMAGE_ASSETS.SIGNUP_GENRE_SCIENCE,
  },
];

interface SignupGenresPageProps {
  toggleLoading: (isLoading: boolean) => void;
  onComplete: () => void;
}

export const SignupGenresPage = ({ toggleLoading, onComplete }: SignupGenresPageProps) => {
  const styles = useStyles(SignupGenresStyles);
  /** The keys of the chosen genres, in the order in which they were chosen. */
  const [chosen, setChosen] = useState<readonly string[]>([]);
  // Builds a new array, because React ignores a state update that passes the same array again.
  // With ["topic_3", "format_2"] chosen, a press on "topic_3" leaves ["format_2"], and another
  // press gives ["format_2", "topic_3"].
  const toggle = (key: string) =>
    setChosen(chosen.includes(key) ? chosen.filter((other) => other !== key) : [...chosen, key]);

  const send = async () => {
    toggleLoading(true);
    try {
      await GenresLoader.getInstance().sendGenresToServer(chosen);
    } catch (error) {
      // The `return` skips `onComplete`, but the `finally` block still runs first and ends the
      // loading state.
      new ErrorManager(error).log([LogTag.AUTH]).showServerErrorMessage();
      return;
    } finally {
      toggleLoading(false);
    }
    onComplete();
  };

  return (
    <SignupPageLayout
      title={_("Pick your favorites genres")}
      subtitle={_("Tell us what you are into. Pick at least {0}.", 1)}
      wide
      isContinueButtonDisabled={chosen.length === 0}
      onContinueButtonPressed={send}
    >
      <View style={styles.tiles}>
        {SIGNUP_GENRES.map(({ key, ...genre }) => (
          <GenreTile
            key={key}
            {...genre}
            isChosen={chosen.includes(key)}
            onPress={() => toggle(key)}
          />
        ))}
      </View>
    </SignupPageLayout>
  );
};

/**
 * React keeps `key` for itself and doesn't pass it to the component, so the tile can't read it.
 * The page therefore binds the key into `onPress` and `isChosen`.
 */
interface GenreTileProps extends Omit<SignupGenre, "key"> {
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The layers are drawn in source order: picture, veil, check mark, name. The veil has to stay
 * between picture and name to keep white text readable on bright pictures. The picture is hidden
 * from screen readers, which get the name and the checked state from the tile itself.
 */
const GenreTile = ({ name, picture, isChosen, onPress }: GenreTileProps) => {
  const styles = useStyles(SignupGenresStyles);
  return (
    <Pressable
      role="checkbox"
      aria-checked={isChosen}
      aria-label={_(name)}
      onPress={onPress}
      style={styles.tile}
    >
      <Image source={picture} aria-hidden contentFit="cover" style={styles.fill} />
      <View style={[styles.fill, styles.veil, isChosen && styles.chosenVeil]} />
      {isChosen && <QVSvgCheckCircle size={26} color="#fff" style={styles.mark} />}
      <Text maxFontSizeMultiplier={LARGEST_TEXT_SCALE} style={styles.name}>
        {_(name)}
      </Text>
    </Pressable>
  );
};

/**
 * Two tiles of 48.2% take 96.4% of a line, and four of 23.8% take 95.2%. `space-between` turns the
 * rest into column gaps, so a wider tile could push the last one to the next line. The 12 genres
 * fill 6 lines of two or 3 lines of four; with another count, `space-between` would spread out the
 * tiles of an incomplete last line. `chosenVeil` overrides both properties of `veil`, so it must
 * come later in the style array.
 */
const SignupGenresStyles = createStyleSheet(({ fonts }) => ({
  tiles: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    justifyContent: "space-between",
    rowGap: { S_0: 12, L_744: 16 },
  },
  tile: {
    width: { S_0: "48.2%", L_744: "23.8%" },
    aspectRatio: 148 / 110,
    padding: { S_0: 4, M_390: 8 },
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    overflow: "hidden",
  },
  fill: { position: "absolute", top: 0, left: 0, right: 0, bottom: 0 },
  veil: { backgroundColor: "#000", opacity: 0.4 },
  chosenVeil: { backgroundColor: "#094892", opacity: 0.5 },
  mark: { position: "absolute", top: 8, right: 8 },
  name: {
    color: "#fff",
    fontSize: { S_0: 14, M_390: 16, XXL_1024: 20 },
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
}));
