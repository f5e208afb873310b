import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { isStudying } from "@/core/stores/StudyingStore";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { ApiUserDataType } from "../requests/UserDataResponse";

/** Returns why the app can't change to the server's language now, or undefined if it can. */
function obstacleTo(code: string, current: string): string | undefined {
  if (!LanguageFactory.getByCode(code)) return "this version of the app doesn't support it";
  // The running change will send its own language to the server, and its sync must not be aborted.
  if (CurrentLanguageStore.getState().isLoading) return "another change of language is running";
  if (StorageFactory.getDefault().getString(STORAGE_KEYS.LANGUAGE.UNSENT_CODE) === current)
    return "the server hasn't received the learner's choice on this device yet";
  return undefined;
}

/** Changes the language if the learner has chosen a different one on another device. */
export class UserDataSyncChangeLanguageListener {
  runWithData({ primary_lang: code }: ApiUserDataType): void {
    const current = LanguageFactory.getCurrent().code;
    if (!code || code === current) return;
    const obstacle = obstacleTo(code, current);
    if (obstacle) {
      const message = `The server's language ${code} is ignored: ${obstacle}.`;
      LogFactory.getOuter().warning(message, [LogTag.LANGUAGE]);
      return;
    }
    LogFactory.getOuter().log(
      `Language from the server (${code}) is differs. Current language is ${current}. Starting to change user's system language...`,
      [LogTag.LANGUAGE],
    );
    // The language can't change while a sync is running, so abort it. If the learner is studying,
    // there is no hurry: the change waits until they have finished.
    if (!isStudying()) eventBus.emit(BROADCAST_EVENTS.ABORT_SYNC);
    eventBus.emit(BROADCAST_EVENTS.CHANGE_LANGUAGE, code);
  }
}
