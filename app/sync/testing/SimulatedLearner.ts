import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import type { Launch } from "./bundleProgram";
import type * as Program from "./program";
import { RunWatch } from "./RunWatch";
import type { SimulatedDevice } from "./SimulatedDevice";

/** A learner on one device, who starts the app, signs in and signs out. */
export class SimulatedLearner {
  program: typeof Program;
  runs: RunWatch;

  constructor(
    readonly device: SimulatedDevice,
    private email: string,
    private readonly launch: Launch,
  ) {
    this.program = this.start();
    this.runs = new RunWatch(this.program);
  }

  /**
   * Signs in with this email address, by default the last one. With a reset code, sets a new
   * password, which also signs the learner in.
   */
  async signIn(email = this.email, resetCode?: string): Promise<void> {
    this.email = email;
    const { AuthFactory, ForgotPasswordController, LoginProgressController } = this.program;
    if (resetCode) {
      const controller = new ForgotPasswordController();
      await controller.changePassword(resetCode, SAMPLE_PASSWORD, SAMPLE_PASSWORD);
    } else await AuthFactory.getLoginManager().login(this.email, SAMPLE_PASSWORD);
    const failure = await new LoginProgressController(() => {}).run();
    if (failure) throw new Error(failure);
  }

  async signOut(): Promise<void> {
    await this.program.AuthFactory.getLogoutManager().logout();
  }

  /** Signs out as the app does when the server has ended the session. */
  async beSignedOut(): Promise<void> {
    await this.program.AuthFactory.getLogoutManager().keepUnsentChanges().logout(false);
  }

  /** Starts the app again after it has ended or was killed. */
  async startAgain(): Promise<void> {
    await this.device.end();
    this.program = this.start();
    this.runs = new RunWatch(this.program);
    if (await this.program.loadCurrentUser()) return;
    // There is no row for the learner if the app was killed during a change of language. Then the
    // app clears what is left and asks for a new sign-in.
    await this.program.AuthFactory.getLogoutManager().clearRemains();
    await this.signIn();
  }

  private start(): typeof Program {
    const program = this.launch(this.device.services);
    program.connectSyncToItsNeighbours();
    program.listenToGlobalEvents();
    return program;
  }
}
