import { PATIENT_WAIT } from "@/api/ApiRequest";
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
import { isPasswordOf } from "../signIn/isPasswordOf";

interface Answer {
  status: string;
  /** Why the server refuses. */
  message?: string;
  data?: { email?: string };
}

const EMAIL_KEY = STORAGE_KEYS.TEMPORARY.FORGOT_PASSWORD_EMAIL;
const TAGS = [LogTag.API, LogTag.FORGOT_PASSWORD, LogTag.AUTH];

const messageIn = (value: unknown) =>
  isRecord(value) && typeof value.message === "string" ? value.message : "";

/** What fails here fails with the text for the learner. */
async function ask(point: ApiUrlPoint, fields: Record<string, string>): Promise<Answer> {
  const answer = await new ApiRequestFactory()
    .setUrlPoint(point)
    .setOptions({ isUseKeyProtection: true })
    .createRequest<Answer>()
    .setDataParams(fields)
    .runHurried(PATIENT_WAIT)
    .catch((error) => {
      new ErrorManager(error).log(TAGS);
      throw (isRecord(error) && messageIn(error.data)) || DefaultMessages.serverIssue();
    });
  if (answer?.status !== "success") throw messageIn(answer) || DefaultMessages.serverIssue();
  return answer;
}

/** From the forgotten password to a new one. Each failure is a text for the learner. */
export class ForgotPasswordController {
  /** Whose password was changed already, should only the sign-in have failed. */
  private changed: { email: string; password: string } | undefined;

  /** The link in the mail may be opened after a restart: the address is kept until then. */
  async sendEmail(email: string): Promise<void> {
    await ask(ApiUrlPoint.FORGOT_PASSWORD_SEND, { email });
    StorageFactory.getDefault().setString(EMAIL_KEY, email);
  }

  /** When it ends, the learner is signed in. */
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

  /** Whose password it was. */
  private async proceedPasswordChange(
    code: string | null,
    password: string,
    confirmed: string,
  ): Promise<string> {
    if (!code) throw "Password reset code is required.";
    const askedFor = StorageFactory.getDefault().getString(EMAIL_KEY);
    const fields = { code, password, confirmed };
    const answer = await ask(ApiUrlPoint.FORGOT_PASSWORD_CHANGE, fields).catch(async (refusal) => {
      if (!(await isPasswordOf(askedFor, password))) throw refusal;
    });
    const email = answer?.data?.email || askedFor;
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
    // Who is signed in isn't held up by what only the statistics need.
    inBackground(AuthFactory.getLoginCompletionManager().finishLogin(), TAGS);
  }
}
