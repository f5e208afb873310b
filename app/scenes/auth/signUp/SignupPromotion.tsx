/*
 * Renders one page of information or encouragement in the sign-up: a title, some media and a text,
 * which can depend on an earlier answer. `PROMOTIONS` maps the page's type to a function that
 * builds the content from a number. `SignupPromotion` calls that function on each render, works
 * out how much height the media may take, and passes the content on to `Media`, `Dots` and the
 * page layout. Building the content during the render also means that the translations are looked
 * up then and not on import. Under a developer setting, skippable pages render nothing and
 * continue by themselves.
 */
import { Image } from "expo-image";
import { type ReactNode, useEffect } from "react";
import { Text, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { SIGNUP_VIDEOS } from "@/assets/SIGNUP_VIDEOS";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { DevTools } from "@/core/developer/DevTools";
import { LottieAnimationType } from "@/core/shared/LottieAnimationType";
import { LottieAnimation } from "@/core/ui/animation/LottieAnimation";
import { MarkedText } from "@/core/ui/text/MarkedText";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import { PackagedVideo } from "@/core/ui/video/PackagedVideo";
import { _ } from "@/i18n/_";
import { dailyGoalSettings } from "@/learning/dailyGoal/DailyGoalSettings";
import { useIsShortWindow } from "@/scenes/shared/hooks/useIsShortWindow";
import { SignupPageLayout } from "./SignupPageLayout";

/**
 * The members are numbered from 0, so `WELCOME` is falsy. Compare an optional type with
 * `undefined`, as `SignupQuestion` does, instead of testing whether it is truthy.
 */
export enum SignupPromotionType {
  WELCOME,
  DIFFICULTY,
  AGE,
  DAILY_GOAL,
  REMINDER,
  ATT,
  THANKS,
  AFTERWORD_1,
  AFTERWORD_2,
  AFTERWORD_3,
}

/**
 * Each entry of `PROMOTIONS` sets exactly one of `video`, `animation` and `picture`. `Media`
 * doesn't choose between them: it would draw all that are defined.
 */
interface Promotion {
  title: string;
  video?: number;
  animation?: LottieAnimationType;
  picture?: number;
  /**
   * A string gets the usual text style from `SignupPromotion`. Any other node is rendered as it is
   * and has to style itself, as `DailyGoalText` does.
   */
  text: ReactNode;
  /** The index of the highlighted dot, for the three `AFTERWORD` pages. */
  dot?: number;
  /** Whether developers can skip the page. */
  isSkippable?: boolean;
}

/**
 * Narrower than the first entry of `LEVELS`, which serves level 2 as well.
 */
const BEGINNER = 1;

/**
 * Each entry covers two neighboring levels, in ascending order. The texts are functions, so that
 * they are translated when the page is built.
 */
const LEVELS = [
  {
    video: SIGNUP_VIDEOS.SIGNUP_DIFFICULTY_BEGINNER,
    text: () => _("Most of our users are beginners! No experience required."),
  },
  {
    video: SIGNUP_VIDEOS.SIGNUP_DIFFICULTY_INTERMEDIATE,
    text: () =>
      _(
        "Intermediate level is the perfect time to get started with authentic videos. You're going to love it!",
      ),
  },
  {
    video: SIGNUP_VIDEOS.SIGNUP_DIFFICULTY_ADVANCED,
    text: () =>
      _(
        "Advanced level? Maybe you outgrew other apps a long time ago. You're going to love our authentic videos!",
      ),
  },
];

/**
 * Only an exact match of the points counts. For any other number, including the default 0 if no
 * choice has it, the result is "5".
 */
const minutesOf = (points: number): string => {
  const choices = dailyGoalSettings().getAvailableList();
  return String(choices.find((choice) => choice.points === points)?.mins ?? 5);
};

/**
 * Both limits are inclusive: 500 points still give the first text, 501 to 1000 the second, and
 * 1001 or more the third. The words between the `%1%` marks are repeated as a phrase in
 * `DailyGoalText`, so change them in both places.
 */
const dailyGoalText = (points: number, minutes: string): string => {
  if (points <= 500)
    return _(
      "{0} minutes a day is a great start! Let's set up a daily goal and reminders to %1%stay on track!%1%",
      minutes,
    );
  return points <= 1000
    ? _(
        "With {0} minutes a day, you'll make good progress. Let's set up a daily goal and reminders to %1%stay on track!%1%",
        minutes,
      )
    : _(
        "With {0} minutes a day, you'll make fast progress. Let's set up a daily goal and reminders to %1%stay on track!%1%",
        minutes,
      );
};

/** `value` is the learner's level, or the daily goal in points, depending on the page. */
const PROMOTIONS: Record<SignupPromotionType, (value: number) => Promotion> = {
  [SignupPromotionType.WELCOME]: () => ({
    title: _("Welcome to Qolvera"),
    video: SIGNUP_VIDEOS.SIGNUP_WELCOME,
    text: _("Just a few questions so we can customize your experience. Are you ready?"),
    isSkippable: true,
  }),
  [SignupPromotionType.DIFFICULTY]: (level) => {
    // Levels 1 and 2 give index 0, 3 and 4 give 1, and 5 and 6 give 2. For level 3, 3 / 2 is
    // rounded up to 2, minus 1 is 1. Level 0 leads to -1 and level 7 to 3; neither index exists,
    // so the first entry is used.
    const band = LEVELS[Math.ceil(level / 2) - 1] ?? LEVELS[0];
    // The title belongs to the exact level, while the video and the text are shared by both levels
    // of the band.
    return {
      title: _(DifficultyLevelManager.getLevelTitle(level)),
      video: band?.video,
      text: band?.text(),
      isSkippable: true,
    };
  },
  [SignupPromotionType.AGE]: () => ({
    title: _("Great!"),
    animation: LottieAnimationType.SIGNUP_HAPPY,
    text: _("Many of our users are your age, and we know how to make things fun for you."),
    isSkippable: true,
  }),
  [SignupPromotionType.DAILY_GOAL]: (points) => {
    // Looked up once, so that the title and the text name the same number of minutes.
    const minutes = minutesOf(points);
    return {
      title: _("{0} mins a day", minutes),
      animation: LottieAnimationType.SIGNUP_TARGET,
      text: <DailyGoalText points={points} text={dailyGoalText(points, minutes)} />,
      isSkippable: true,
    };
  },
  // Not skippable, like `ATT` below: on these two pages, `onContinue` opens the system's dialog,
  // which should not appear without the explanation.
  [SignupPromotionType.REMINDER]: () => ({
    title: _("Get a daily reminder to meet your goal"),
    picture: IMAGE_ASSETS.SIGNUP_NOTIFICATIONS,
    text: _("Choose “Allow” on the next screen to permit us to send you notifications."),
  }),
  [SignupPromotionType.ATT]: () => ({
    title: _("Get personalized content and relevant offers"),
    picture: IMAGE_ASSETS.SIGNUP_ATT,
    text: _(
      "Choose “allow” on the next screen to permit us to personalize your content and offers based on your preferences.",
    ),
  }),
  [SignupPromotionType.THANKS]: () => ({
    title: _("Thanks!"),
    video: SIGNUP_VIDEOS.SIGNUP_THANKS,
    text: _("We love to hear about how you've found us. Now let's finalize your learning plan!"),
    isSkippable: true,
  }),
  // The first dot has the index 0, which is why `SignupPromotion` compares `dot` with `undefined`
  // before it draws the dots.
  [SignupPromotionType.AFTERWORD_1]: (level) => ({
    title: _("You're almost there! Soon you can..."),
    picture: IMAGE_ASSETS.SIGNUP_AFTERWORD_1,
    text:
      level === BEGINNER
        ? _("You can now use the video courses and thousands of videos that you will like!")
        : _("Watch thousands of foreign videos: songs, film scenes, talks and more."),
    dot: 0,
  }),
  [SignupPromotionType.AFTERWORD_2]: () => ({
    title: _("Look up"),
    picture: IMAGE_ASSETS.SIGNUP_AFTERWORD_2,
    text: _("Click on words in the interactive subtitles to look them up."),
    dot: 1,
  }),
  [SignupPromotionType.AFTERWORD_3]: () => ({
    title: _("Learn"),
    picture: IMAGE_ASSETS.SIGNUP_AFTERWORD_3,
    text: _("Learn with our personalized video quiz and speaking questions."),
    dot: 2,
  }),
};

interface SignupPromotionProps {
  type: SignupPromotionType;
  inputValue?: number;
  onContinue: () => void;
  isButtonDisabled?: boolean;
}

/** The height of everything above and below the picture, which gets the rest of the window. */
const BESIDES = { S_0: 380, L_744: 420, XXL_1024: 480 };
/**
 * Smaller than the values above, because the text then stands beside the media and takes no height
 * away from it.
 */
const BESIDES_IN_SHORT_WINDOW = 224;

/**
 * `shortText` comes last, so that its fixed size wins over the larger sizes that `text` has at
 * wide breakpoints. A window can be wide and short at once.
 */
const useTextStyle = () => {
  const styles = useStyles(SignupPromotionStyles);
  return [styles.text, useIsShortWindow() && styles.shortText];
};

/** A page with some information or encouragement between two questions. */
export const SignupPromotion = (props: SignupPromotionProps) => {
  const { type, inputValue = 0, onContinue, isButtonDisabled } = props;
  const styles = useStyles(SignupPromotionStyles);
  // The media may take the height that remains after the insets and `besides`. With a height of
  // 800, insets of 47 and 34 and 380 for the rest, that is 339. In a short window of 360 without
  // insets, it is 360 - 224 = 136.
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const isShort = useIsShortWindow();
  const besides = useBreakpointValue(BESIDES);
  const textStyle = useTextStyle();
  const promotion = PROMOTIONS[type](inputValue);
  // Falsy unless the page is skippable and the developer setting is on. Without developer tools,
  // nothing is skipped.
  const isSkipped = promotion.isSkippable && DevTools.getCurrent()?.isSkipSignupPromotions();

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each promotion
  useEffect(() => {
    // Continuing changes the state of the parent, so it has to wait for an effect and can't happen
    // during the render. `onContinue` is left out of the dependencies because callers pass a new
    // function on each render, which would continue again.
    if (isSkipped) onContinue();
  }, [type]);
  // Has to stay below all the hooks, so that their order is the same whether or not the page is
  // skipped. The effect above runs even though nothing is drawn.
  if (isSkipped) return null;

  return (
    <SignupPageLayout
      title={promotion.title}
      onContinueButtonPressed={onContinue}
      isContinueButtonDisabled={isButtonDisabled}
      wide={isShort}
    >
      <View style={[styles.content, isShort && styles.sideBySide]}>
        <Media
          {...promotion}
          isBesideText={isShort}
          maxHeight={height - top - bottom - (isShort ? BESIDES_IN_SHORT_WINDOW : besides)}
        />
        <View style={isShort && styles.besideMedia}>
          {promotion.dot !== undefined && <Dots marked={promotion.dot} />}
          {typeof promotion.text === "string" ? (
            <Text style={textStyle}>{promotion.text}</Text>
          ) : (
            promotion.text
          )}
        </View>
      </View>
    </SignupPageLayout>
  );
};

/**
 * Extends `Promotion` so that the whole promotion can be spread into the props. `Media` ignores
 * the title, the text and the dot.
 */
interface MediaProps extends Promotion {
  maxHeight: number;
  isBesideText: boolean;
}

/**
 * The size limits follow `styles.media` in the style list and bound its width: a `maxHeight` of
 * 339 gives a `maxWidth` of 452. Pictures get no backdrop, since they are fitted inside the box
 * and would show it around them.
 */
const Media = ({ video, animation, picture, maxHeight, isBesideText }: MediaProps) => {
  const styles = useStyles(SignupPromotionStyles);
  // Phones compute the height from the width before they apply `maxHeight`, so limit both.
  const largest = { maxHeight, maxWidth: maxHeight * RATIO };
  return (
    <View
      style={[
        styles.media,
        largest,
        !isBesideText && styles.aboveText,
        picture === undefined && styles.backdrop,
      ]}
    >
      {video !== undefined && (
        <PackagedVideo source={video} isLooped isCovering style={styles.whole} />
      )}
      {animation !== undefined && (
        <LottieAnimation type={animation} isPlaying isLooped style={styles.animation} />
      )}
      {picture !== undefined && (
        <Image source={picture} aria-hidden contentFit="contain" style={styles.whole} />
      )}
    </View>
  );
};

/**
 * The three positions are fixed and match the `dot` values 0 to 2 in `PROMOTIONS`. A further
 * afterword page needs a further position here.
 */
const Dots = ({ marked }: { marked: number }) => {
  const styles = useStyles(SignupPromotionStyles);
  return (
    <View aria-hidden style={styles.dots}>
      {[0, 1, 2].map((dot) => (
        <View key={dot} style={[styles.dot, dot === marked && styles.markedDot]} />
      ))}
    </View>
  );
};

/**
 * Returns a fragment, since `SignupPromotion` already supplies the surrounding view. `points` is
 * only displayed; the wording for it was chosen before, in `dailyGoalText`.
 */
const DailyGoalText = ({ points, text }: { points: number; text: string }) => {
  const styles = useStyles(SignupPromotionStyles);
  const textStyle = useTextStyle();
  return (
    <>
      <Text style={[styles.text, styles.pointsLine]}>
        <Text style={styles.points}>{points}</Text> {_("points")}
      </Text>
      <MarkedText
        text={text}
        phrases={[_("%1%stay on track!%1%")]}
        style={textStyle}
        phraseStyle={styles.bold}
      />
    </>
  );
};

/**
 * Width divided by height. `Media` and the style sheet both use it, so that the size limits have
 * the same shape as the box.
 */
const RATIO = 4 / 3;

/**
 * `overflow: "hidden"` on `media` clips the video to the rounded corners. In `dots`, three dots of
 * 16 in a width of 80 leave 32, which makes two gaps of 16.
 */
const SignupPromotionStyles = createStyleSheet(({ colors, fonts }) => ({
  content: { flexGrow: { S_0: 1, L_744: 0 }, justifyContent: "center" },
  sideBySide: { flexDirection: "row", alignItems: "center", gap: 20 },
  besideMedia: { flex: 1 },
  media: {
    width: { S_0: "100%", L_744: 480, XXL_1024: 560 },
    aspectRatio: RATIO,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 25,
    overflow: "hidden",
  },
  aboveText: { marginBottom: { S_0: 24, L_744: 40 } },
  backdrop: { backgroundColor: colors.primary50 },
  whole: { width: "100%", height: "100%" },
  animation: { height: "80%", aspectRatio: 1 },
  text: {
    color: colors.text,
    fontSize: { S_0: 16, L_744: 21, XXL_1024: 26 },
    textAlign: "center",
  },
  shortText: { fontSize: 16 },
  bold: { color: colors.text, fontWeight: fonts.weight.bold },
  pointsLine: { fontSize: { S_0: 18, L_744: 26 }, marginBottom: { S_0: 12, L_744: 24 } },
  points: {
    color: colors.primary,
    fontSize: { S_0: 32, L_744: 48 },
    fontWeight: fonts.weight.bold,
  },
  dots: {
    flexDirection: "row",
    justifyContent: "space-between",
    alignSelf: "center",
    width: 80,
    height: 16,
    marginBottom: 20,
  },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: colors.gray40 },
  markedDot: { backgroundColor: colors.primary },
}));
