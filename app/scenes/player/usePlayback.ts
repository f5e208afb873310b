import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";
import { useFocusedEffect } from "@/scenes/shared/hooks/useFocusedEffect";

/**
 * Creates the page's playback controller, and unloads it when the page closes. `PlayerCore` pauses
 * it while the page isn't visible. Audio is loaded here, but videos are loaded by their view.
 */
export function usePlayback<Controller extends AbstractPlayerController>(
  create: () => Controller,
): Controller | undefined {
  const [controller, setController] = useState<Controller>();
  const start = useEffectEvent(create);

  useEffect(() => {
    const started = start();
    setController(started);
    if (started.playType === "audio") inBackground(started.loadAudio(), [LogTag.PLAYER]);
    return () => started.unload();
  }, []);

  return controller;
}

/**
 * Handles errors that end playback. Returns a function that reports an error. Only the first error
 * is passed to `tell`. While another page covers the player, `tell` isn't called, because it
 * usually goes back, which would close that page.
 */
export function useFailure<Reason>(tell: (reason: Reason) => void): (reason: Reason) => void {
  const [failure, setFailure] = useState<{ reason: Reason }>();
  const told = useRef<typeof failure>(undefined);

  useFocusedEffect(() => {
    if (!failure || told.current === failure) return;
    told.current = failure;
    tell(failure.reason);
  });
  return useCallback((reason) => setFailure((first) => first ?? { reason }), []);
}
