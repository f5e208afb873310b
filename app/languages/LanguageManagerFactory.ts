/*
 * Creates a LanguageManager wired to the app's default storage and the shared sync manager. Each
 * call builds a new manager. The typing settings and the user data update are passed as functions,
 * so they run only when a language change reaches them.
 */
import { FirebaseManager } from "@/core/logging/FirebaseManager";
import { User } from "@/core/session/User";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { TypingQuestionsSettingsManager } from "@/preferences/TypingQuestionsSettingsManager";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { LanguageManager } from "./LanguageManager";

export class LanguageManagerFactory {
  getManager(): LanguageManager {
    return new LanguageManager(
      StorageFactory.getDefault(),
      SynchronizeManager.getInstance(),
      () => new TypingQuestionsSettingsManager(SettingsFactory.quizSettings()),
      () => FirebaseManager.getInstance().updateUserData(User.getCurrent()),
    );
  }
}
