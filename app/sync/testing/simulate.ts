import type { SyncSpot } from "../SyncSpot";
import { LEARNER_ACTIONS } from "./actions/LEARNER_ACTIONS";
import type { Launch } from "./bundleProgram";
import { Chance } from "./Chance";
import { Diary } from "./Diary";
import { findDifferences } from "./findDifferences";
import type { SimulatedLearner } from "./SimulatedLearner";
import { SimulatedWorld } from "./SimulatedWorld";
import { LONGEST_DELAY, TroubledNetwork } from "./TroubledNetwork";

type Spot = keyof typeof SyncSpot;

const SPOTS: Spot[] = [
  "All",
  "FOREGROUND_CRITICAL",
  "FOREGROUND",
  "CONTENT",
  "DAILY_GOAL",
  "QUIZ_COMPLETED",
];
const DAY = 86_400_000;
const ACTIONS_COUNT = 60;
const LONGEST_PAUSE = 20_000;
/** Statements until a sudden end: while the learner does something, or while much is written. */
const LATEST_ENDS = [20, 100, 400];
/** Characters of what the application logs. */
const LONGEST_LINE = 150;

export interface Outcome {
  /** What went wrong, if anything. */
  faults: string[];
  /** What happened, in order. */
  story: string[];
}

class Simulation {
  readonly story: string[] = [];
  readonly world: SimulatedWorld;
  private readonly network: TroubledNetwork;
  private readonly diaries = new Map<SimulatedLearner, Diary>();

  constructor(
    private readonly chance: Chance,
    launch: Launch,
  ) {
    this.world = new SimulatedWorld(launch, chance);
    this.network = new TroubledNetwork(this.world);
  }

  async run(): Promise<string[]> {
    for (const name of ["phone", "tablet"]) {
      const tell = (line: string) => this.tell(name, line.slice(0, LONGEST_LINE));
      const learner = await this.world.addDevice({ name, send: this.network.send, tell });
      this.diaries.set(learner, new Diary());
    }
    this.network.isTroubled = true;
    for (let action = 0; action < ACTIONS_COUNT; action++)
      await this.act(...this.chance.pick([...this.diaries]));
    await this.calmDown();
    return this.compare();
  }

  private tell(name: string, event: string): void {
    this.story.push(`${name}: ${event}`);
  }

  /** The learner does something; meanwhile the device may do something to the learner. */
  private async act(learner: SimulatedLearner, diary: Diary): Promise<void> {
    const { chance, world } = this;
    const { device } = learner;
    if (chance.happens(0.1)) {
      device.life.statementsLeft = chance.below(chance.pick(LATEST_ENDS));
      this.tell(device.name, `ends after ${device.life.statementsLeft} statements`);
    }
    if (chance.happens(0.05)) {
      device.clockError = chance.pick([-DAY, 0, DAY]);
      this.tell(device.name, `clock is off by ${device.clockError}`);
    }
    const [name, action] = chance.pick(Object.entries(LEARNER_ACTIONS));
    this.tell(device.name, name);
    const act = async () => {
      // Until then the learner sees a loader.
      await learner.program.languageChangeEnded();
      await action(learner, chance, diary);
    };
    await world.time.until(Promise.race([act(), device.life.ended]));
    if (chance.happens(0.3)) {
      const spot = chance.pick(SPOTS);
      this.tell(device.name, `starts ${spot}`);
      this.sync(learner, spot).catch((error) => this.tell(device.name, `sync failed: ${error}`));
    }
    await world.time.pass(1000 + chance.below(LONGEST_PAUSE));
    await this.startAgainIfEnded(learner);
    if (chance.happens(0.02)) await this.signOutAndIn(learner);
  }

  /** Without a network nobody signs in, and a learner who signs out is told what would be lost. */
  private async undisturbed(learner: SimulatedLearner, work: () => Promise<void>): Promise<void> {
    const { isTroubled } = this.network;
    this.network.isTroubled = false;
    learner.device.life.statementsLeft = Number.POSITIVE_INFINITY;
    await this.world.time.until(work());
    this.network.isTroubled = isTroubled;
  }

  private async signOutAndIn(learner: SimulatedLearner): Promise<void> {
    this.tell(learner.device.name, "signs out and in again");
    await this.undisturbed(learner, async () => {
      // The server knows points again only within one sign-in; the other language may still hold some.
      const { LanguageFactory } = learner.program;
      for (const pair of [...SimulatedWorld.PAIRS, LanguageFactory.getCurrent().code]) {
        await learner.program.ChooseLanguageManager.safeChangeLanguage(pair);
        await this.sync(learner, "DAILY_GOAL");
      }
      await learner.signOut();
      await learner.signIn();
    });
  }

  private async startAgainIfEnded(learner: SimulatedLearner): Promise<void> {
    if (!learner.device.life.isOver) return;
    this.tell(learner.device.name, "starts again");
    await this.undisturbed(learner, () => learner.startAgain());
  }

  private async calmDown(): Promise<void> {
    this.network.isTroubled = false;
    for (const { device } of this.world.learners) {
      device.clockError = 0;
      device.life.statementsLeft = Number.POSITIVE_INFINITY;
    }
    // Until the last late answer is there.
    await this.world.time.pass(LONGEST_DELAY);
    for (const learner of this.world.learners) await this.startAgainIfEnded(learner);
  }

  /** Each device syncs twice in each language. */
  private async compare(): Promise<string[]> {
    const { learners, server, time } = this.world;
    const faults: string[] = [];
    for (const isLast of [false, true])
      for (const pair of SimulatedWorld.PAIRS) {
        server.changeLanguage(pair);
        for (const learner of learners) {
          this.tell(learner.device.name, `last sync of ${pair}`);
          await time.until(learner.program.ChooseLanguageManager.safeChangeLanguage(pair));
          await time.until(this.sync(learner, "All"));
          await time.pass(1000);
        }
        const diaries = [...this.diaries.values()];
        if (isLast) faults.push(...(await findDifferences(server, learners, diaries, pair)));
      }
    return faults;
  }

  private sync({ program }: SimulatedLearner, spot: Spot): Promise<void> {
    return program.SynchronizeManager.getInstance().sync(program.SyncSpot[spot]);
  }
}

/** Two devices of one learner in a troubled world. When it is over, everybody must agree. */
export async function simulate(seed: number, launch: Launch): Promise<Outcome> {
  const simulation = new Simulation(new Chance(seed), launch);
  const faults = await simulation.run().catch((error) => [`ended with ${error.stack ?? error}`]);
  await simulation.world.end();
  return { faults, story: simulation.story };
}
