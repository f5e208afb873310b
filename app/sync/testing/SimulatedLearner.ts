import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import type * as AppExports from "./appExports";
import type { Launch } from "./bundleApp";
import { RunWatch } from "./RunWatch";
import type { SimulatedDevice } from "./SimulatedDevice";

/** A learner on one device, who starts the app, signs in and signs out. */
export class SimulatedLearner {
  app: typeof AppExports;
  runs: RunWatch;

  constructor(
    readonly device: SimulatedDevice,
    private email: string,
    private readonly launch: Launch,
  ) {
    this.app = this.start();
    this.runs = new RunWatch(this.app);
  }

  /**
   * Signs in with this email address, by default the last one. With a reset code, sets a new
   * password, which also signs the learner in.
   */
  async signIn(email = this.email, resetCode?: string): Promise<void> {
    this.email = email;
    const { AuthFactory, ForgotPasswordController, LoginProgressController } = this.app;
    if (resetCode) {
      const controller = new ForgotPasswordController();
      await controller.changePassword(resetCode, SAMPLE_PASSWORD, SAMPLE_PASSWORD);
    } else await AuthFactory.getLoginManager().login(this.email, SAMPLE_PASSWORD);
    const failure = await new LoginProgressController(() => {}).run();
    if (failure) throw new Error(failure);
  }

  async signOut(): Promise<void> {
    await this.app.AuthFactory.getLogoutManager().logout();
  }

  /** Signs out as the app does when the server has ended the session. */
  async beSignedOut(): Promise<void> {
    await this.app.AuthFactory.getLogoutManager().keepUnsentChanges().logout(false);
  }

  /** Starts the app again after it has ended or was killed. */
  async startAgain(): Promise<void> {
    await this.device.end();
    this.app = this.start();
    this.runs = new RunWatch(this.app);
    if (await this.app.loadCurrentUser()) return;
    // There is no row for the learner if the app was killed during a change of language. Then the
    // app clears what is left and asks for a new sign-in.
    await this.app.AuthFactory.getLogoutManager().clearRemains();
    await this.signIn();
  }

  private start(): typeof AppExports {
    const app = this.launch(this.device.services);
    app.connectSync();
    app.listenToGlobalEvents();
    return app;
  }
}
