import { databaseFile } from "../../../standin/database/databaseFile";
import { Chance } from "./Chance";
import { Diary } from "./Diary";
import { findDifferences } from "./findDifferences";
import { LEARNER_ACTIONS } from "./learnerActions";
import { SimulatedDevice } from "./SimulatedDevice";
import { type Launch, SimulatedLearner } from "./SimulatedLearner";
import { SimulatedServer } from "./SimulatedServer";
import { SimulatedTime } from "./SimulatedTime";
import { LONGEST_DELAY, TroubledNetwork } from "./TroubledNetwork";

const START = Date.UTC(2025, 7, 20, 9);
const DAY = 86_400_000;
const ACTIONS_COUNT = 60;
const LONGEST_PAUSE = 20_000;
/** Characters of what the application logs. */
const LONGEST_LINE = 150;
const PAIR = "es-en";

export interface Outcome {
  /** What went wrong, if anything. */
  faults: string[];
  /** What happened, in order. */
  story: string[];
}

class Simulation {
  readonly story: string[] = [];
  private readonly time = new SimulatedTime(START);
  private readonly server = new SimulatedServer(this.time);
  private readonly chance: Chance;
  private readonly network: TroubledNetwork;
  private readonly learners: SimulatedLearner[] = [];
  private readonly diaries = [new Diary(), new Diary()];

  constructor(
    seed: number,
    private readonly launch: Launch,
  ) {
    this.chance = new Chance(seed);
    this.network = new TroubledNetwork(this.server, this.time, this.chance);
  }

  async run(): Promise<string[]> {
    for (const name of ["phone", "tablet"]) await this.addDevice(name);
    this.network.isTroubled = true;
    for (let action = 0; action < ACTIONS_COUNT; action++) await this.act();
    await this.calmDown();
    return findDifferences(this.server, this.learners, this.diaries, PAIR);
  }

  async close(): Promise<void> {
    for (const { device } of this.learners) await device.remove();
  }

  private async addDevice(name: string): Promise<void> {
    const device = new SimulatedDevice(name, this.time, this.chance, this.network.send, (line) =>
      this.story.push(`${name}: ${line.slice(0, LONGEST_LINE)}`),
    );
    await device.install(PAIR, await databaseFile(PAIR, START / 1000));
    const learner = new SimulatedLearner(device, this.server, this.launch);
    this.learners.push(learner);
    await this.time.until(learner.signIn());
  }

  /** The learner does something; then the device may do something to the learner. */
  private async act(): Promise<void> {
    const number = this.chance.below(this.learners.length);
    const learner = this.learners[number] as SimulatedLearner;
    const { device } = learner;
    const tell = (event: string) => this.story.push(`${device.name}: ${event}`);
    if (this.chance.happens(0.1)) {
      device.life.statementsLeft = this.chance.below(40);
      tell(`ends after ${device.life.statementsLeft} statements`);
    }
    if (this.chance.happens(0.05)) {
      device.clockError = this.chance.pick([-DAY, 0, DAY]);
      tell(`clock is off by ${device.clockError}`);
    }
    const [name, action] = this.chance.pick(Object.entries(LEARNER_ACTIONS));
    tell(name);
    const done = action(learner, this.chance, this.diaries[number] as Diary);
    await this.time.until(Promise.race([done, device.life.ended]));
    if (this.chance.happens(0.3)) {
      tell("starts a sync");
      this.sync(learner).catch((error) => tell(`sync failed: ${error}`));
    }
    await this.time.pass(1000 + this.chance.below(LONGEST_PAUSE));
    await this.startAgainIfEnded(learner);
  }

  private async startAgainIfEnded(learner: SimulatedLearner): Promise<void> {
    if (!learner.device.life.isOver) return;
    this.story.push(`${learner.device.name}: starts again`);
    await learner.startAgain();
  }

  private async calmDown(): Promise<void> {
    this.network.isTroubled = false;
    for (const learner of this.learners) {
      await this.startAgainIfEnded(learner);
      learner.device.clockError = 0;
      learner.device.life.statementsLeft = Number.POSITIVE_INFINITY;
    }
    // Until the last late answer is there.
    await this.time.pass(LONGEST_DELAY);
    for (const round of [1, 2])
      for (const learner of this.learners) {
        this.story.push(`${learner.device.name}: last sync ${round}`);
        await this.time.until(this.sync(learner));
        await this.time.pass(1000);
      }
  }

  private async sync({ program }: SimulatedLearner): Promise<void> {
    const { SyncUnit } = program;
    const units = [SyncUnit.VOCAB, SyncUnit.FLUENCY, SyncUnit.DAILY_GOAL];
    const manager = program.SynchronizeManager.getInstance();
    await Promise.all(units.map((unit) => manager.syncUnit(unit)));
  }
}

/** Two devices of one learner in a troubled world. When it is over, everybody must agree. */
export async function simulate(seed: number, launch: Launch): Promise<Outcome> {
  const simulation = new Simulation(seed, launch);
  const faults = await simulation.run().catch((error) => [`ended with ${error.stack ?? error}`]);
  await simulation.close();
  return { faults, story: simulation.story };
}
