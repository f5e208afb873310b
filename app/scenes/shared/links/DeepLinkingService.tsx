/*
 * Connects links from outside the app to the page that is mounted. Each run registers the
 * navigator first, then follows a new link or, if there is none, whatever the manager has kept
 * waiting.
 */
import { useEffect } from "react";
import { inBackground } from "@/api/inBackground";
import { DeepLinkingManager } from "@/content/links/DeepLinkingManager";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { LogTag } from "@/core/shared/LogTag";
import { incomingLinks } from "@/platform/links";
import { useAppNavigator } from "../navigation/useAppNavigator";

function followLinks(navigator: AppNavigator): void {
  const manager = DeepLinkingManager.getInstance().setAppNavigator(navigator);
  const link = incomingLinks.take();
  const work = link ? manager.proceedLink(link) : manager.proceedWaiting();
  inBackground(work, [LogTag.DEEP_LINKING]);
}

/**
 * Opens links from outside the app, with the navigator of the page that contains this component.
 * Renders nothing.
 */
export const DeepLinkingService = () => {
  const navigator = useAppNavigator();
  useEffect(() => {
    followLinks(navigator);
    const endWatching = incomingLinks.watch(() => followLinks(navigator));
    // Watching ends before the navigator is released. Otherwise, a late link could register the
    // navigator of a removed page again.
    return () => {
      endWatching();
      DeepLinkingManager.getInstance().releaseAppNavigator(navigator);
    };
  }, [navigator]);
  return null;
};
