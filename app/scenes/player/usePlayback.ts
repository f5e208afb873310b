import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";
import { useInFront } from "@/scenes/shared/hooks/useInFront";

/**
 * The playback of one page: it begins when the page is shown and ends with it; `PlayerCore` pauses it
 * while the page isn't seen. A video is loaded by its view.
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
 * For a playback that can't go on: told once, and on its own page. One that is covered waits until the
 * learner is back, or going back would close what covers it.
 */
export function useFailure<Reason>(tell: (reason: Reason) => void): (reason: Reason) => void {
  const [failure, setFailure] = useState<{ reason: Reason }>();
  const told = useRef<typeof failure>(undefined);

  useInFront(() => {
    if (!failure || told.current === failure) return;
    told.current = failure;
    tell(failure.reason);
  });
  return useCallback((reason) => setFailure((first) => first ?? { reason }), []);
}
