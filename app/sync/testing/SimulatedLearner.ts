import type { Launch } from "./bundleProgram";
import type * as Program from "./program";
import type { SimulatedDevice } from "./SimulatedDevice";
import type { SimulatedServer } from "./SimulatedServer";

/** The learner with one device in hand: starts the application, signs in and out, changes the language. */
export class SimulatedLearner {
  program: typeof Program;

  constructor(
    readonly device: SimulatedDevice,
    private readonly server: SimulatedServer,
    private readonly launch: Launch,
  ) {
    this.program = this.start();
  }

  /** The application ended without notice; what it was doing is over. */
  async startAgain(): Promise<void> {
    await this.device.end();
    this.program = this.start();
    this.becomeCurrent();
    // The end may have come between the language and its row.
    await this.enterLanguage(this.program.LanguageFactory.getCurrent().code);
  }

  async signIn(): Promise<void> {
    const { ApiTokenProvider, StorageFactory, STORAGE_KEYS } = this.program;
    ApiTokenProvider.getInstance().setTokenData(this.server.issueTokens());
    StorageFactory.getDefault().setNumber(STORAGE_KEYS.USER.ID, this.server.account.id);
    this.becomeCurrent();
    await this.enterLanguage(this.server.getUserData().primary_lang);
  }

  async signOut(): Promise<void> {
    const { program } = this;
    await program.SynchronizeManager.getInstance().sync(program.SyncSpot.LOGOUT);
    await program.SyncDatesManger.getInstance().flush();
    await new program.TruncateDatabaseManager().truncateUserDatabaseData();
    program.ApiTokenProvider.getInstance().clear();
    program.User.unsetCurrent();
  }

  /** Each language pair has a database of its own, in which the learner needs a row. */
  async enterLanguage(code: string): Promise<void> {
    const { DatabaseToolsFactory, LanguageFactory, UserSaver } = this.program;
    LanguageFactory.setCurrent(LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault());
    const { inserter } = await DatabaseToolsFactory.getAllTools();
    await new UserSaver(inserter).add(this.server.getUserData());
  }

  private start(): typeof Program {
    const program = this.launch(this.device.services);
    program.connectSyncToItsNeighbours();
    return program;
  }

  private becomeCurrent(): void {
    this.program.User.setCurrentFromServer(this.server.getUserData());
  }
}
