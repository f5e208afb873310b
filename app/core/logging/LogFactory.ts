import { DevTools } from "../developer/DevTools";
import { BROADCAST_EVENTS } from "../events/BROADCAST_EVENTS";
import { eventBus } from "../events/eventBus";
import { FileSystem, SystemDirectoryType } from "../files/FileSystem";
import { DevToolsStore } from "../stores/DevToolsStore";
import { OuterLog } from "./OuterLog";

const isWritingFile = () =>
  DevTools.getCurrent() !== undefined && DevToolsStore.getState().isShowFloatingLogs;

/**
 * Creates loggers, and stores log lines in a file for the floating log of the developer tools. The
 * `FileSystem` has no logger here, because logging a failed write would fail as well.
 */
export class LogFactory {
  static getOuter(): OuterLog {
    return new OuterLog((line) => void LogFactory.putLogsIntoTheFile(line));
  }

  static async putLogsIntoTheFile(line: string): Promise<void> {
    if (!isWritingFile()) return;
    await new FileSystem().putStringIntoFile(LogFactory.getLogsFileName(), `${line}\n`);
    eventBus.emit(BROADCAST_EVENTS.DEVTOOLS.LOGS_REFRESHED);
  }

  static getLogsFileName(): string {
    return `${new FileSystem().getSystemDirectory(SystemDirectoryType.CACHE)}logs.txt`;
  }

  static async getSavedLogs(): Promise<string> {
    const text = await new FileSystem().getFileStringContent(LogFactory.getLogsFileName());
    return text ?? "-- EMPTY LOGS --";
  }

  static async clearSavedLogs(): Promise<void> {
    const fileSystem = new FileSystem();
    const name = LogFactory.getLogsFileName();
    if (await fileSystem.exists(name)) await fileSystem.delete(name);
    eventBus.emit(BROADCAST_EVENTS.DEVTOOLS.LOGS_REFRESHED);
  }
}
