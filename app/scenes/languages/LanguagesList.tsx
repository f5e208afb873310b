/*
 * Shows the language menu as an overlay dialog, anchored to the flag that was tapped. The outer
 * component reads the flag's frame from the route and draws a copy of the flag; the inner one
 * loads the languages and decides which step is visible. Two pieces of state, `choice` and
 * `isChoosing`, drive those steps. A final selection closes the menu first and then hands the
 * change to the controller.
 */
import { useState } from "react";
import { useStore } from "zustand";
import type { PAGES } from "@/core/routes/PAGES";
import type { ScreenFrame } from "@/core/routes/RouteParams";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { useBreakpointValue, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { LanguageListController } from "@/languages/LanguageListController";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { BlurredBackground } from "@/scenes/shared/overlay/BlurredBackground";
import { Dialog } from "@/scenes/shared/overlay/Dialog";
import { LanguageListAvailableNew } from "./LanguageListAvailableNew";
import { LanguageListCurrent } from "./LanguageListCurrent";
import { LanguageSelect } from "./LanguageSelect";
import { LanguagesListSkeleton } from "./LanguagesListSkeleton";
import { FLAG_GAP, LanguagesListStyles } from "./LanguagesListStyles";
import { TargetFlag } from "./TargetFlag";
import { Tooltip } from "./Tooltip";

/** `level` is undefined if the learner is adding the language. */
type Choice = { language: Language; level?: number };

/**
 * Stands in for the flag's frame if the route has none, so that the tooltip still opens near the
 * top left. With a gap of 10, its top is 0 + 10 + 20 = 30.
 */
const CORNER: ScreenFrame = { x: 0, y: 0, width: 10, height: 10 };

/**
 * A menu that opens below the flag in the header. Learners can switch to another language, add one,
 * or change their level.
 */
export const LanguagesList = () => {
  const styles = useStyles(LanguagesListStyles);
  const navigator = useAppNavigator<typeof PAGES.MODAL.LANGUAGES>();
  const layout = navigator.getRouteParam("layout");
  const level = useStore(CurrentUserStore, (state) => state.level);
  const close = () => void navigator.back();

  // `layout ?? undefined` turns null into undefined, because the default value in `TargetFlag`
  // applies to undefined only.
  return (
    <Dialog name={_("My Languages")} onClose={close} style={styles.screen}>
      <BlurredBackground isAnimated onClose={close}>
        <TargetFlag
          language={LanguageFactory.getCurrent()}
          layout={layout ?? undefined}
          onFlagTap={close}
        />
        {/* Resets the list if a sync changes the level: a choice was made for the old level. */}
        <List key={level} layout={layout ?? CORNER} onClose={close} />
      </BlurredBackground>
    </Dialog>
  );
};

/**
 * The content of the menu. The menu closes before a change starts, so that the learner sees the
 * loader on the page behind it.
 */
const List = ({ layout, onClose }: { layout: ScreenFrame; onClose: () => void }) => {
  const navigator = useAppNavigator();
  // The initializer runs once per mount, so renders share one controller and what it has loaded. A
  // new `key` on `List` creates a new one.
  const [languages] = useState(() => new LanguageListController(navigator));
  const { isLoading } = useLoaded(() => languages.prepare(), [], LogTag.LANGUAGE);
  const [isChoosing, setIsChoosing] = useState(false);
  const [choice, setChoice] = useState<Choice>();
  const gap = useBreakpointValue(FLAG_GAP);

  // Opens the level step for a language the learner already has. If the code matches no language,
  // the list simply stays open.
  const chooseLevel = (code: string, level: number) => {
    const language = LanguageFactory.getByCode(code);
    if (language) setChoice({ language, level });
  };
  const change = (code: string) => {
    onClose();
    void languages.changeLanguage(code);
  };
  const save = (code: string, level: number) => {
    onClose();
    void languages.setLevel(code, level);
  };

  const getPage = () => {
    // Once the controller has its languages, the list stays visible even while `prepare` is still
    // running.
    if (isLoading && !languages.isLoaded()) return <LanguagesListSkeleton />;
    // Has to be checked before `isChoosing`, which stays true while a level is picked for a new
    // language. Clearing `choice` then leads back to the available languages; for a language from
    // the learner's own list it leads back to that list.
    if (choice) {
      return <LanguageSelect {...choice} onBack={() => setChoice(undefined)} onAddPress={save} />;
    }
    if (isChoosing) {
      return (
        <LanguageListAvailableNew
          list={languages.getAvailableLanguagesList()}
          onItemPress={(language) => setChoice({ language })}
        />
      );
    }
    return (
      <LanguageListCurrent
        list={languages.getUserLanguagesListData()}
        onAddPress={() => setIsChoosing(true)}
        onItemPress={({ code, level, isCurrent }) =>
          isCurrent ? chooseLevel(code, level) : change(code)
        }
        onItemLevelPress={({ code, level }) => chooseLevel(code, level)}
      />
    );
  };

  // `left` is the arrow's left edge, and the arrow is two gaps wide, so its middle meets the
  // flag's middle. For a flag at x 300 with width 40 and a gap of 10, that is 310, and the middle
  // is 320. Below the flag, one gap is covered by the flag's enlarged copy and the other separates
  // it from the box.
  return (
    <Tooltip
      left={layout.x + layout.width / 2 - gap}
      top={layout.y + layout.height + 2 * gap}
      title={choice || isChoosing ? _("Select Language") : _("My Languages")}
    >
      {getPage()}
    </Tooltip>
  );
};
