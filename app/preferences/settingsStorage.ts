import { User } from "@/core/session/User";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";

/** Whose settings they are. Without either, everybody on this device shares them. */
export interface SettingsScope {
  forUser?: boolean;
  forLanguage?: boolean;
}

/** Keeps to the learner and the language pair of this moment. */
export const settingsStorage = ({ forUser, forLanguage }: SettingsScope = {}): LocalStorage =>
  StorageFactory.getDefault()
    .setUserId(forUser ? User.getCurrent().id : undefined)
    .setLanguageCode(forLanguage ? LanguageFactory.getCurrent().code : undefined);
