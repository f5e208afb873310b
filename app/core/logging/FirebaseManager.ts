/*
 * Passes log lines and user data to the crash reporter through one shared instance, which the
 * first `getInstance` call creates.
 */
import { crashReporter } from "@/platform/crashReporter";
import { currentLanguageCode } from "../session/currentLanguageCode";
import type { User } from "../session/User";

let instance: FirebaseManager | undefined;

/** Sends logs and the current user's data to the crash reporter. */
export class FirebaseManager {
  static getInstance(): FirebaseManager {
    instance ??= new FirebaseManager();
    return instance;
  }

  log(text: string): void {
    crashReporter.log(text);
  }

  /**
   * Starts both updates together and rejects if either fails. The id and the level are converted
   * to text first.
   */
  async updateUserData(user: Pick<User, "id" | "name" | "email" | "level">): Promise<void> {
    await Promise.all([
      crashReporter.setUserId(String(user.id)),
      crashReporter.setAttributes({
        email: user.email,
        language: currentLanguageCode(),
        level: String(user.level),
        name: user.name,
      }),
    ]);
  }

  forgetUser(): Promise<void> {
    return crashReporter.forgetUser();
  }
}
