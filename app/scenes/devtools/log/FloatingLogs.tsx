import { useEffect, useState } from "react";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { DevToolsStore } from "@/core/stores/DevToolsStore";
import { FloatingWindow } from "./FloatingWindow";

const EMPTY_LOGS = "-- EMPTY LOGS --";

async function readLines(): Promise<string[]> {
  try {
    const text = await LogFactory.getSavedLogs();
    return (text.trim() ? text : EMPTY_LOGS).split("\n");
  } catch (error) {
    // In the log it would be a new line, which is read at once, and so on.
    return [`The log can't be read: ${error}`];
  }
}

/** Nothing before the next line is written. */
function useSavedLines(): string[] {
  const [lines, setLines] = useState<string[]>([]);
  useEffect(() => {
    let isReading = false;
    let isOutdated = false;
    // One read at a time: an older text can't replace a newer one.
    const read = async () => {
      isOutdated = true;
      if (isReading) return;
      isReading = true;
      while (isOutdated) {
        isOutdated = false;
        setLines(await readLines());
      }
      isReading = false;
    };
    return eventBus.on(BROADCAST_EVENTS.DEVTOOLS.LOGS_REFRESHED, () => void read());
  }, []);
  return lines;
}

/** The latest lines of the log, above every page. */
export const FloatingLogs = () => {
  const close = useStore(DevToolsStore, (state) => state.toggleShowFloatingLogs);
  return (
    <FloatingWindow
      logs={useSavedLines()}
      onClose={close}
      clearLogs={() => inBackground(LogFactory.clearSavedLogs(), [LogTag.FILE_SYSTEM])}
    />
  );
};
