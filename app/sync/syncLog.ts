import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { DevToolsStore } from "@/core/stores/DevToolsStore";

/** Developers can switch these lines off. */
export function syncLog(message: string): void {
  if (DevToolsStore.getState().isShowSyncLogs) LogFactory.getOuter().log(message, [LogTag.SYNC]);
}
