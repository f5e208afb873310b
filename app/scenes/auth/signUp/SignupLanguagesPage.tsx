/*
 * Shows the languages as cards, downloads what the chosen one needs and then welcomes the learner.
 * One state drives the page: "open" shows the cards, "loading" adds the progress on top, and
 * "chosen" replaces both with the welcome promotion. A failed or cancelled download returns to
 * "open". The parent is told to continue by the promotion, not by the end of the download.
 */
import { useEffect, useRef, useState } from "react";
import { Text, View } from "react-native";
import { ErrorManager } from "@/api/ErrorManager";
import { AuthManager } from "@/auth/AuthManager";
import { missingLessonsMessage } from "@/auth/missingLessonsMessage";
import { LogTag } from "@/core/shared/LogTag";
import { Card } from "@/core/ui/cards/Card";
import { QVSvgDots } from "@/core/ui/icons/QVSvgDots";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { DatabaseDownloader } from "@/database/file/DatabaseDownloader";
import type { Language } from "@/i18n/Language";
import { ChooseLanguageManager } from "@/languages/ChooseLanguageManager";
import { FlagIcon } from "@/scenes/shared/icons/FlagIcon";
import { LanguageProgress } from "@/scenes/shared/loader/LanguageProgress";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";
import { tellPageLanguage } from "@/scenes/shared/navigation/usePageLanguage";
import { SignupPageLayout } from "./SignupPageLayout";
import { SignupPromotion, SignupPromotionType } from "./SignupPromotion";

interface SignupLanguagesPageProps {
  toggleLoading: (isLoading: boolean) => void;
  onComplete: () => void;
}

/**
 * Lets the learner choose a language pair. The list is always in English. Everything after the
 * choice is in the interface language of that pair.
 */
export const SignupLanguagesPage = ({ toggleLoading, onComplete }: SignupLanguagesPageProps) => {
  const [state, setState] = useState<"open" | "loading" | "chosen">("open");
  const [progress, setProgress] = useState(0);
  // Tells a cancelled download from a failed one. It is a ref because `choose` is still running
  // when the learner goes back, and would see an old value of a state variable.
  const isLeft = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the language changes with the state
  useEffect(tellPageLanguage, [state]);

  // Going back cancels the download. Otherwise, learners would wait for a minute if the server
  // doesn't respond.
  useBackAction(state === "loading", () => {
    // Must be set before the cancellation, so that `choose` already finds it when the download
    // fails as a result.
    isLeft.current = true;
    DatabaseDownloader.getInstance().cancel();
  });

  const choose = async (language: Language) => {
    // The ref outlives an attempt. Without this reset, one cancelled download would silence the
    // error messages of later attempts.
    isLeft.current = false;
    setProgress(0);
    setState("loading");
    toggleLoading(true);
    try {
      const manager = new ChooseLanguageManager(language).prepareForAuth().trackEvents();
      await manager.setSystemLanguage(setProgress);
      setState("chosen");
    } catch (error) {
      setState("open");
      const problem = new ErrorManager(error).log([LogTag.LANGUAGE]);
      // The error is logged in either case, but learners who went back themselves don't see a
      // message. The text is loaded only if it is needed.
      if (!isLeft.current) problem.showToUser(await missingLessonsMessage(error));
    } finally {
      toggleLoading(false);
    }
  };

  if (state === "chosen")
    return <SignupPromotion type={SignupPromotionType.WELCOME} onContinue={onComplete} />;
  // The cards stay mounted during the download, so an expanded list is still expanded after a
  // failure.
  return (
    <>
      <LanguageCards onChoose={choose} />
      {state === "loading" && <LanguageProgress progress={progress} />}
    </>
  );
};

/**
 * Shows the main languages first. "More" gives way to further languages, grouped by the language
 * that their learners speak, and there is no way to collapse them again.
 */
const LanguageCards = ({ onChoose }: { onChoose: (language: Language) => void }) => {
  const styles = useStyles(LanguageCardsStyles);
  // The initializer function keeps the languages from being loaded again on each render, such as
  // when the progress changes.
  const [{ main, locales }] = useState(() => AuthManager.getInstance().loadLanguages());
  const [isAllShown, setIsAllShown] = useState(false);

  // The title is a parameter because the groups shorten it to its first word: a title like "French
  // from Italian" would become "French", as the heading already names the speakers.
  const cardOf = (language: Language, title: string) => (
    <Card
      key={language.code}
      value={title}
      icon={<FlagIcon code={language.active} style={styles.flag} />}
      action={() => onChoose(language)}
    />
  );

  return (
    <SignupPageLayout title="I want to learn…" description="You can always change this later">
      <View style={styles.cards}>
        {main.map((language) => cardOf(language, language.title))}
        {!isAllShown && (
          <Card
            value="More"
            icon={<QVSvgDots style={styles.flag} />}
            action={() => setIsAllShown(true)}
          />
        )}
        {isAllShown &&
          locales.map(({ name, languages }) => (
            <View key={name} style={styles.cards}>
              <Text role="heading" aria-level={2} style={styles.heading}>
                For {name} speakers
              </Text>
              {languages.map((language) => cardOf(language, language.title.split(" ")[0] ?? ""))}
            </View>
          ))}
      </View>
    </SignupPageLayout>
  );
};

/**
 * The dots of the "More" card use the flag's size, so that its text lines up with that of the
 * language cards. `cards` also styles the groups, which gives their cards the same gaps as the
 * main list.
 */
const LanguageCardsStyles = createStyleSheet(({ colors, fonts }) => ({
  cards: { gap: { S_0: 10, L_744: 16 } },
  flag: { width: { S_0: 36, L_744: 42 }, height: { S_0: 26, L_744: 30 } },
  heading: {
    marginTop: 12,
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
  },
}));
