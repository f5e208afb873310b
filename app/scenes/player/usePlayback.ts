import { useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useState } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";
import { useIsSeen } from "@/scenes/shared/hooks/useIsSeen";

/**
 * The playback of one page: it begins when the page is shown, pauses while the page is covered or the
 * learner is in another application, and ends with the page. A video is loaded by its view.
 */
export function usePlayback<Controller extends AbstractPlayerController>(
  create: () => Controller,
): Controller | undefined {
  const [controller, setController] = useState<Controller>();
  const start = useEffectEvent(create);
  const isSeen = useIsSeen();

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

/**
 * For a playback that can't go on: told once, and on its own page. One that is covered waits until the
 * learner is back, or going back would close what covers it.
 */
export function useFailure<Reason>(tell: (reason: Reason) => void): (reason: Reason) => void {
  const [failure, setFailure] = useState<{ reason: Reason }>();
  const isInFront = useIsFocused();
  const tellLatest = useEffectEvent(tell);

  useEffect(() => {
    if (failure && isInFront) tellLatest(failure.reason);
  }, [failure, isInFront]);
  return useCallback((reason) => setFailure((first) => first ?? { reason }), []);
}
