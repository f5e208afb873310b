import type * as Program from "./program";
import type { SimulatedDevice } from "./SimulatedDevice";
import type { SimulatedServer } from "./SimulatedServer";

export type Launch = (device: SimulatedDevice["services"]) => typeof Program;

/** The learner with one device in hand: starts the application, signs in and out. */
export class SimulatedLearner {
  program: typeof Program;

  constructor(
    readonly device: SimulatedDevice,
    private readonly server: SimulatedServer,
    private readonly launch: Launch,
  ) {
    this.program = launch(device.services);
    this.program.connectSyncToItsNeighbours();
  }

  /** The application ended without notice; what it was doing is over. */
  async startAgain(): Promise<void> {
    await this.device.end();
    this.program = this.launch(this.device.services);
    this.program.connectSyncToItsNeighbours();
    this.becomeCurrent();
  }

  async signIn(): Promise<void> {
    const { ApiTokenProvider, StorageFactory, STORAGE_KEYS, UserSaver, LanguageFactory } =
      this.program;
    ApiTokenProvider.getInstance().setTokenData(this.server.issueTokens());
    StorageFactory.getDefault().setNumber(STORAGE_KEYS.USER.ID, this.server.account.id);
    const language = LanguageFactory.getByCode(this.server.account.pair);
    LanguageFactory.setCurrent(language ?? LanguageFactory.getDefault());
    this.becomeCurrent();
    const { inserter } = await this.program.DatabaseToolsFactory.getAllTools();
    await new UserSaver(inserter).add(this.server.getUserData());
  }

  async signOut(): Promise<void> {
    const { program } = this;
    await program.SynchronizeManager.getInstance().sync(program.SyncSpot.LOGOUT);
    await program.SyncDatesManger.getInstance().flush();
    await new program.TruncateDatabaseManager().truncateUserDatabaseData();
    program.ApiTokenProvider.getInstance().clear();
    program.User.unsetCurrent();
  }

  private becomeCurrent(): void {
    this.program.User.setCurrentFromServer(this.server.getUserData());
  }
}
