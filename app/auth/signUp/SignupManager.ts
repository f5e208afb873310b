import { ErrorManager } from "@/api/ErrorManager";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { isUnanswered } from "@/api/errors/failures";
import { inBackground } from "@/api/inBackground";
import { UserAgentManager } from "@/core/config/UserAgentManager";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { AuthManager, type SignupData } from "../AuthManager";
import { ApiAuth } from "../login/ApiAuth";
import { isPasswordOf } from "../login/isPasswordOf";
import { AdvertisementsParamsLoader } from "../login/LoginCompletionManager";
import type { LoginManager } from "../login/LoginManager";
import { queueSignupAnswers } from "./SignupCompletionManager";
import type { SyncUserDataManager } from "./SyncUserDataManager";

async function createAccount(email: string, password: string, language?: string): Promise<void> {
  const advertisements = await new AdvertisementsParamsLoader().load();
  LogFactory.getOuter().log("Start signing up", [LogTag.AUTH]);
  const response = await ApiAuth.signup({
    email,
    password,
    username: email.split("@")[0],
    language,
    subscribe: true,
    "visitor-hash": "",
    "segment-anonymous-id": await EventSenderFactory.getEventsCollector().getAnonymousId(),
    "user-agent": new UserAgentManager().getUserAgent(),
    ...advertisements,
  });
  if (response?.data?.success !== true)
    throw ErrorManager.createError(DefaultMessages.serverErrorMessage(), "invalid_request");
}

/** Creates the account during the sign-up, and signs the learner in. */
export class SignupManager {
  constructor(
    private readonly loginManager: LoginManager,
    /** Sends the chosen level and daily goal. */
    private readonly userData: SyncUserDataManager,
  ) {}

  /**
   * Creates the account and signs in. After an error, it can be called again without creating a
   * second account.
   */
  async signup({ email = "", password = "", language }: SignupData): Promise<void> {
    const signup = AuthManager.getInstance();
    if (signup.createdAccount !== email) {
      await createAccount(email, password, language).catch(async (error) => {
        if (isUnanswered(error)) signup.unansweredAccount = email;
        // The address was unused before. If this password works now, the account has been created.
        if (!(await isPasswordOf(email, password))) throw error;
      });
      signup.createdAccount = email;
    }
    await this.loginManager.login(email, password);
    queueSignupAnswers();
    await this.userData.sync();
    inBackground(EventSenderFactory.getEventsCollector().alias(), [LogTag.AUTH]);
  }
}
