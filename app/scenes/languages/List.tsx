/*
 * Shows the language menu's tooltip and leaves its content to a controller. The controller changes
 * the page and the loading state through the setters it is given, and this component renders again
 * with what `getPage` returns. It is rebuilt when the learner's level changes, which also drops a
 * half-made choice, so the page goes back to the learner's own languages.
 */
import { useEffect, useMemo, useState } from "react";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import type { ScreenFrame } from "@/core/routes/RouteParams";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { useBreakpointValue } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { LanguageManagerFactory } from "@/languages/LanguageManagerFactory";
import { useNonInitialEffect } from "@/scenes/shared/hooks/useNonInitialEffect";
import { LanguageListController } from "./LanguageListController";
import { LanguageListPage } from "./LanguageListPage";
import { LanguagesListSkeleton } from "./LanguagesListSkeleton";
import { FLAG_GAP } from "./LanguagesListStyles";
import { Tooltip } from "./Tooltip";

interface ListProps {
  layout: ScreenFrame;
  /**
   * Handed over when the controller is built; a new function passed later isn't used until the
   * level changes.
   */
  onClose?: () => void;
  toggleLoader?: (isShown: boolean) => void;
}

/**
 * Lets the controller receive a function even if the caller passes none.
 */
const doNothing = () => {};

export const List = ({ layout, onClose = doNothing, toggleLoader = doNothing }: ListProps) => {
  const [page, setPage] = useState(LanguageListPage.CURRENT);
  const [isLoading, setIsLoading] = useState(false);
  const level = useStore(CurrentUserStore, (state) => state.level);
  const gap = useBreakpointValue(FLAG_GAP);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the choice in progress lives in it
  const controller = useMemo(
    () =>
      new LanguageListController(
        LanguageFactory.getCurrent(),
        level,
        new LanguageManagerFactory().getManager(),
      )
        .setDispatcher(setPage)
        .setIsLoadingDispatch(setIsLoading)
        .setOnClose(onClose)
        .setOnToggleLoader(toggleLoader),
    [level],
  );
  // Runs again for each new controller, since a rebuilt one has to be prepared too.
  useEffect(() => inBackground(controller.prepare(), [LogTag.LANGUAGE]), [controller]);
  // A new level may come from the server: the choice in progress is gone with the old controller.
  useNonInitialEffect(() => setPage(LanguageListPage.CURRENT), [controller]);

  // The title follows `page` even while the skeleton covers the content, so it can change before
  // the new content appears.
  return (
    <Tooltip
      left={layout.x + layout.width / 2 - gap}
      top={layout.y + layout.height + 2 * gap}
      title={page === LanguageListPage.CURRENT ? _("My Languages") : _("Select Language")}
    >
      {isLoading ? <LanguagesListSkeleton /> : controller.getPage(page)}
    </Tooltip>
  );
};
