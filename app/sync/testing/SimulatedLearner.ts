import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import type { Launch } from "./bundleProgram";
import type * as Program from "./program";
import { RunWatch } from "./RunWatch";
import type { SimulatedDevice } from "./SimulatedDevice";

/** The learner with one device in hand: starts the application, signs in and out. */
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

  /** Somebody else may have the device for a while. With a code they come by a new password. */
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

  /** The server has ended the session. */
  async beSignedOut(): Promise<void> {
    await this.program.AuthFactory.getLogoutManager().keepUnsentChanges().logout(false);
  }

  /** The application ended without notice; what it was doing is over. */
  async startAgain(): Promise<void> {
    await this.device.end();
    this.program = this.start();
    this.runs = new RunWatch(this.program);
    if (await this.program.loadCurrentUser()) return;
    // As the application does when it ended between a new language and the learner's row there.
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
