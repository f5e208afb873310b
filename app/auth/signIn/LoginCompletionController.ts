/*
 * Decides what a learner sees once a sign-in has succeeded: the consent page, the login progress
 * or the finish. Callers supply these steps as callbacks through chained setters and then call
 * `completeAuthWithData`. Control runs from there through `showNextStep` and `completeLogin` to
 * `onFinish`, unless a callback takes over on the way.
 */
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { ApiUserDataType } from "@/sync/requests/UserDataAnswer";
import { AuthFactory } from "../AuthFactory";
import { ATTStatusManager } from "../consent/ATTStatusManager";

type Action = () => void;

/** Chooses what follows a successful sign-in. */
export class LoginCompletionController {
  /**
   * Stays false until the check started by the constructor resolves, so a sign-in that completes
   * earlier goes on without the consent page.
   */
  private isShouldShowATT = false;
  private shouldShowProgress = true;
  private afterLoginAction: Action | undefined;
  private showATT: Action | undefined;
  private showProgress: Action | undefined;
  private onLoginComplete: Action | undefined;

  constructor() {
    inBackground(this.askConsentService(), [LogTag.AUTH]);
  }

  /** When the learner has answered, `showNextStep` leads on: the login progress must not be left out. */
  setShowATT(action: Action): this {
    this.showATT = action;
    return this;
  }

  setShowProgress(action: Action): this {
    this.showProgress = action;
    return this;
  }

  setShouldShowProgress(isShown: boolean): this {
    this.shouldShowProgress = isShown;
    return this;
  }

  setOnLoginComplete(action: Action | undefined): this {
    this.onLoginComplete = action;
    return this;
  }

  /** Takes the place of the finish. */
  setAfterLoginAction(action: Action | undefined): this {
    this.afterLoginAction = action;
    return this;
  }

  completeAuthWithData(_userData: ApiUserDataType): Promise<void> {
    if (!this.isShouldShowATT || !this.showATT) return this.showNextStep();
    this.showATT();
    return Promise.resolve();
  }

  async showNextStep(): Promise<void> {
    // Once the progress is shown, this chain ends: neither `afterLoginAction` nor the finish runs
    // from here. Without a `showProgress` callback the flag alone has no effect, and the login
    // completes directly.
    if (this.shouldShowProgress && this.showProgress) this.showProgress();
    else await this.completeLogin();
  }

  async completeLogin(): Promise<void> {
    if (this.afterLoginAction) this.afterLoginAction();
    else await this.onFinish();
  }

  async onFinish(): Promise<void> {
    await AuthFactory.getLoginCompletionManager().finishLogin();
    // Skipped if `finishLogin` rejects; the error goes to the caller instead.
    this.onLoginComplete?.();
  }

  private async askConsentService(): Promise<void> {
    this.isShouldShowATT = await new ATTStatusManager().isATTShouldBePresented();
  }
}
