import { View } from "react-native";
import type { PAGES } from "@/core/routes/PAGES";
import type { ScreenFrame } from "@/core/routes/RouteParams";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { useModalKeyboard } from "@/scenes/shared/hooks/useModalKeyboard";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { BlurredBackground } from "./BlurredBackground";
import { LanguagesListStyles } from "./LanguagesListStyles";
import { List } from "./List";
import { TargetFlag } from "./TargetFlag";

const CORNER: ScreenFrame = { x: 0, y: 0, width: 10, height: 10 };

/** Opens below the flag of the language learnt: other languages, new ones, and levels. */
export const LanguagesList = () => {
  const styles = useStyles(LanguagesListStyles);
  const navigator = useAppNavigator<typeof PAGES.MODAL.LANGUAGES>();
  const layout = navigator.getRouteParam("layout");
  const close = () => void navigator.back();
  const toggleLoader = (isShown: boolean) =>
    void (isShown ? navigator.showLoader() : navigator.hideLoader());

  const view = useModalKeyboard(close);

  return (
    <View
      ref={view}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-label={_("My Languages")}
      style={styles.screen}
    >
      <BlurredBackground isAnimated onClose={close}>
        <TargetFlag
          language={LanguageFactory.getCurrent()}
          layout={layout ?? undefined}
          onFlagTap={close}
        />
        <List layout={layout ?? CORNER} onClose={close} toggleLoader={toggleLoader} />
      </BlurredBackground>
    </View>
  );
};
