import { LONG_TIMEOUT } from "@/api/ApiRequest";
import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { ErrorManager } from "@/api/ErrorManager";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { isRecord } from "@/api/errors/isRecord";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { AuthFactory } from "../AuthFactory";
import { isPasswordOf } from "../login/isPasswordOf";

interface Response {
  status: string;
  /** The reason if the server rejects the request. */
  message?: string;
  data?: { email?: string };
}

const EMAIL_KEY = STORAGE_KEYS.TEMPORARY.FORGOT_PASSWORD_EMAIL;
const TAGS = [LogTag.API, LogTag.FORGOT_PASSWORD, LogTag.AUTH];

const messageIn = (value: unknown) =>
  isRecord(value) && typeof value.message === "string" ? value.message : "";

/** Sends a request. Throws a message for the learner if it fails. */
async function ask(point: ApiUrlPoint, fields: Record<string, string>): Promise<Response> {
  const response = await new ApiRequestFactory()
    .setUrlPoint(point)
    .setOptions({ isUseKeyProtection: true })
    .createRequest<Response>()
    .setDataParams(fields)
    .runWithTimeout(LONG_TIMEOUT)
    .catch((error) => {
      new ErrorManager(error).log(TAGS);
      throw (isRecord(error) && messageIn(error.data)) || DefaultMessages.serverIssue();
    });
  if (response?.status !== "success") throw messageIn(response) || DefaultMessages.serverIssue();
  return response;
}

/** Resets a forgotten password. All errors are thrown as messages for the learner. */
export class ForgotPasswordController {
  /** Set from the password change until the login succeeds, so that a retry only logs in. */
  private changed: { email: string; password: string } | undefined;

  /**
   * Requests an email with a reset link. Stores the address, because the app may be restarted
   * before the learner opens the link.
   */
  async sendEmail(email: string): Promise<void> {
    await ask(ApiUrlPoint.FORGOT_PASSWORD_SEND, { email });
    StorageFactory.getDefault().setString(EMAIL_KEY, email);
  }

  /** Changes the password, then signs the learner in. */
  async changePassword(code: string | null, password: string, confirmed: string): Promise<void> {
    if (this.changed?.password !== password)
      this.changed = {
        email: await this.proceedPasswordChange(code, password, confirmed),
        password,
      };
    await this.proceedLogin(this.changed.email, password);
    this.changed = undefined;
    StorageFactory.getDefault().remove(EMAIL_KEY);
  }

  /** Returns the email address of the account. */
  private async proceedPasswordChange(
    code: string | null,
    password: string,
    confirmed: string,
  ): Promise<string> {
    if (!code) throw "Password reset code is required.";
    const askedFor = StorageFactory.getDefault().getString(EMAIL_KEY);
    const fields = { code, password, confirmed };
    const response = await ask(ApiUrlPoint.FORGOT_PASSWORD_CHANGE, fields).catch(
      async (refusal) => {
        if (!(await isPasswordOf(askedFor, password))) throw refusal;
      },
    );
    const email = response?.data?.email || askedFor;
    if (!email) throw "Email is required. Please enter your email address and try again.";
    return email;
  }

  private async proceedLogin(email: string, password: string): Promise<void> {
    const useTemporaryAuthorizationMethodForAndroid = false;
    try {
      await AuthFactory.getLoginManager({ useTemporaryAuthorizationMethodForAndroid }).login(
        email,
        password,
      );
    } catch (error) {
      new ErrorManager(error).log(TAGS);
      throw DefaultMessages.serverIssue();
    }
    // Not awaited, because it only sends data for analytics and advertising.
    inBackground(AuthFactory.getLoginCompletionManager().finishLogin(), TAGS);
  }
}
