/*
 * Signs a learner in with an Apple ID. Credentials from the device go to the server, which returns
 * a code, and `LoginManager` exchanges that code for tokens as it does after a password. The same
 * nonce goes to Apple and to the server, so each attempt needs its own instance.
 */
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { appleId } from "@/platform/appleId";
import type { AppleCredentials } from "@/platform/appleId/types";
import { clock } from "@/platform/clock";
import { md5Hex } from "@/platform/hash";
import { secureConfig } from "@/platform/secureConfig";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { ApiAuth, type ApiTokenResponseType } from "./ApiAuth";
import type { LoginManager } from "./LoginManager";

export interface AppleAuthResult {
  data: ApiTokenResponseType;
  /** Whether the server has just created the account. */
  isNewUser: boolean;
}

/** One attempt to sign in with an Apple ID. */
export class AppleAuthManager {
  /** Proves that the identity token from Apple belongs to this attempt. */
  private readonly nonce = md5Hex(`${clock.now()}${secureConfig.get("APPLE_NONCE_TEXT")}`);

  constructor(private readonly loginManager: LoginManager) {}

  async auth(): Promise<AppleAuthResult> {
    const credentials = await this.loadCredentials();
    if (!credentials?.identityToken)
      throw ErrorManager.createError(
        "Authorization via Apple ID was cancelled by the user or credentials are incorrect.",
        "auth_by_apple",
      );
    const { email, identityToken } = credentials;
    const response = await ApiAuth.appleAuth(email, identityToken, this.nonce);
    const isNewUser = response?.data.is_new_apple_user === true;
    // Without a response the code is undefined, and `loginWithCode` throws. A new account takes
    // the language chosen in the sign-up.
    const data = await this.loginManager.loginWithCode(response?.data.code, isNewUser);
    // Runs after the sign-in has succeeded, and isn't awaited, so it doesn't delay the result.
    if (isNewUser) inBackground(EventSenderFactory.getEventsCollector().alias(), [LogTag.AUTH]);
    return { data, isNewUser };
  }

  private async loadCredentials(): Promise<AppleCredentials | undefined> {
    try {
      return await appleId.signIn(this.nonce);
    } catch (error) {
      new ErrorManager(error)
        .log([LogTag.AUTH])
        .showToUser("Unknown error. Please shake your device to contact us.");
      // The error has been logged and shown here; `auth` turns undefined into an error of its own.
      return undefined;
    }
  }
}
