import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { ApiUserDataType } from "../requests/UserDataAnswer";

/** The learner chose another language on another device. */
export class UserDataSyncChangeLanguageListener {
  runWithData({ primary_lang: code }: ApiUserDataType): void {
    const current = LanguageFactory.getCurrent().code;
    if (code === current) return;
    if (!LanguageFactory.getByCode(code)) {
      const message = `The server's language ${code} is ignored: this version doesn't know it.`;
      LogFactory.getOuter().warning(message, [LogTag.LANGUAGE]);
      return;
    }
    LogFactory.getOuter().log(
      `Language from the server (${code}) is differs. Current language is ${current}. Starting to change user's system language...`,
      [LogTag.LANGUAGE],
    );
    // While anything runs, the change of language is refused.
    eventBus.emit(BROADCAST_EVENTS.ABORT_SYNC);
    eventBus.emit(BROADCAST_EVENTS.CHANGE_LANGUAGE, code);
  }
}
