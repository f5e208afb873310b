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
    // Not logged: the app reads the log again after each new line, and would fail again.
    return [`The log can't be read: ${error}`];
  }
}

/** Returns the lines of the saved log. Empty until something new is logged. */
function useSavedLines(): string[] {
  const [lines, setLines] = useState<string[]>([]);
  useEffect(() => {
    let isReading = false;
    let isOutdated = false;
    // Reads one text at a time, so that an older text can't replace a newer one.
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

/** A window with the latest lines of the log, on top of all pages. */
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
