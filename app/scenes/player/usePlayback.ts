import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { appState } from "@/platform/appState";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";

/**
 * The playback of one page: it begins when the page is shown, pauses while the page is covered or the
 * learner is in another application, and ends with the page. A video is loaded by its view.
 */
export function usePlayback<Controller extends AbstractPlayerController>(
  create: () => Controller,
): Controller | undefined {
  const [controller, setController] = useState<Controller>();
  const start = useEffectEvent(create);
  const isInFront = useIsFocused();
  const isActive = useSyncExternalStore(appState.watch, appState.current) === "active";
  const isSeen = isInFront && isActive;

  useEffect(() => {
    const started = start();
    setController(started);
    if (started.playType === "audio") inBackground(started.loadAudio(), [LogTag.PLAYER]);
    return () => started.unload();
  }, []);

  useEffect(() => {
    if (!controller || isSeen) return;
    controller.pauseCurrentState();
    return () => controller.resumeCurrentState();
  }, [controller, isSeen]);

  return controller;
}
