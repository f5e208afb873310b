import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { DevToolsStore } from "@/core/stores/DevToolsStore";

/** Logs a message about syncing. Developers can turn these messages on and off. */
export function syncLog(message: string): void {
  if (DevToolsStore.getState().isShowSyncLogs) LogFactory.getOuter().log(message, [LogTag.SYNC]);
}
