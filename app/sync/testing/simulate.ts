import type { SyncSpot } from "../SyncSpot";
import type { SyncUnit } from "../SyncUnit";
import { LEARNER_ACTIONS } from "./actions/LEARNER_ACTIONS";
import { CONTENTS } from "./actions/LearnerAction";
import type { Launch } from "./bundleApp";
import { ExpectedState } from "./ExpectedState";
import { findDifferences, findLostEdits } from "./findDifferences";
import { SeededRandom } from "./SeededRandom";
import { SharedDevice } from "./SharedDevice";
import type { SimulatedLearner } from "./SimulatedLearner";
import { SimulatedWorld } from "./SimulatedWorld";
import { LONGEST_DELAY, TroubledNetwork } from "./TroubledNetwork";

const { PAIRS } = SimulatedWorld;

type Spot = keyof typeof SyncSpot;
type Unit = keyof typeof SyncUnit;

const SPOTS: Spot[] = [
  "All",
  "FOREGROUND_CRITICAL",
  "FOREGROUND",
  "CONTENT",
  "DAILY_GOAL",
  "QUIZ_COMPLETED",
];
/** Some of the units that the app runs after an edit. */
const UNITS: Unit[] = ["PLAYLISTS", "LIST_CONTENT", "LIST_FLASHCARDS", "VOCAB"];
/** Requests that fetch what the learner did on other devices. */
const FIRST_CALLS = ["user-fluency", "vocab", "content-status", "content-lists", "user-playlist"];
/** In milliseconds, the same as at a sign-out. */
const TIMEOUT = 6000;
/** In seconds. Short, so that tokens are often renewed, even while responses are late. */
const TOKEN_LIFETIME = 300;
const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
/** Most clocks are only wrong by seconds. Those set by hand may have the wrong time zone or day. */
const CLOCK_ERRORS = [
  ...[0, 5 * SECOND, 20 * SECOND, 2 * MINUTE, -5 * SECOND, -MINUTE],
  ...[HOUR / 2, 5 * HOUR, -5 * HOUR, 24 * HOUR, -24 * HOUR],
];
const ACTIONS_COUNT = 100;
/** In milliseconds. Long enough for the real time to catch up with a clock 5 hours ahead. */
const NIGHT = 10 * HOUR;
const STEPS_COUNT = 8;
const LONGEST_STEP = 60;
const LONGEST_PAUSES = [100, 3000, 30_000];
/**
 * The app is killed after a random number of SQL statements below one of these limits. Low limits
 * mostly hit a learner's action, high ones also long writes.
 */
const LATEST_ENDS = [20, 100, 400];
/** The app's log messages are cut to this number of characters. */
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
  private readonly expectedStates = new Map<SimulatedLearner, ExpectedState>();
  private readonly sharedDevices = new Map<SimulatedLearner, SharedDevice>();

  constructor(
    private readonly random: SeededRandom,
    launch: Launch,
  ) {
    this.world = new SimulatedWorld(launch, random);
    this.world.server.state.tokens.lifetimes.access = TOKEN_LIFETIME;
    this.network = new TroubledNetwork(this.world);
  }

  async run(): Promise<string[]> {
    const { server } = this.world;
    for (const [place, name] of ["phone", "tablet"].entries()) {
      const tell = (line: string) => this.tell(name, line.slice(0, LONGEST_LINE));
      const learner = await this.world.addDevice({ name, send: this.network.send, tell });
      learner.device.isBusy = true;
      this.expectedStates.set(learner, new ExpectedState(place));
      const visitor = server.meet(place + 1);
      const shared = new SharedDevice(this.world, learner, server.learner, visitor, tell);
      this.sharedDevices.set(learner, shared);
    }
    this.network.isTroubled = true;
    for (let action = 0; action < ACTIONS_COUNT; action++)
      await this.act(...this.random.pick([...this.expectedStates]));
    await this.calmDown();
    const differences = await this.compare();
    for (const shared of this.sharedDevices.values())
      differences.push(...(await this.world.time.until(shared.compareVisitor())));
    return [...this.world.learners.flatMap(({ device }) => device.faults), ...differences];
  }

  private tell(name: string, event: string): void {
    this.story.push(`${name}: ${event}`);
  }

  /** Lets the learner do something while syncs, faults and changes of language happen. */
  private async act(learner: SimulatedLearner, expected: ExpectedState): Promise<void> {
    const { random, world } = this;
    const { device } = learner;
    this.disturb(learner);
    const [name, action] = random.pick(Object.entries(LEARNER_ACTIONS));
    this.tell(device.name, name);
    const { life } = device;
    const act = async () => {
      // During a change of language, the learner only sees a loader.
      await learner.app.waitForLanguageChange();
      // The app may have been killed in the meantime.
      if (!life.isOver) await action(learner, random, expected);
    };
    await world.time.until(Promise.race([act(), device.life.ended]));
    // Wait for open transactions: until they end, the learner's edit may not be committed.
    while (device.isWriting && !device.life.isOver) await world.time.pass(10);
    expected.confirm(!device.life.isOver);
    if (random.happens(0.05)) world.server.editContent(random.pick(PAIRS), random.pick(CONTENTS));
    if (random.happens(0.15)) await this.hurry(learner);
    if (random.happens(0.2)) this.start(learner, random.pick(SPOTS));
    if (random.happens(0.4)) this.startUnit(learner, random.pick(UNITS));
    if (random.happens(0.04)) this.changeLanguage(learner);
    await world.time.pass(1 + random.below(random.pick(LONGEST_PAUSES)));
    if (random.happens(0.02)) await world.time.pass(random.below(NIGHT));
    await this.startAgainIfEnded(learner);
    await this.check(learner, expected);
    if (random.happens(0.02)) await this.signOutAndIn(learner, expected);
    if (random.happens(0.02)) await this.replaceDatabase(learner);
  }

  /** Damages the database while it contains unsent changes, and lets the app replace it. */
  private async replaceDatabase(learner: SimulatedLearner): Promise<void> {
    await this.undisturbed(learner, async () => {
      await Promise.race([learner.app.waitForLanguageChange(), learner.device.life.ended]);
      if (learner.device.life.isOver) return;
      const { code } = learner.app.LanguageFactory.getCurrent();
      this.tell(learner.device.name, `the database of ${code} is damaged`);
      await learner.device.end();
      learner.device.damageDatabase(code);
      await learner.startAgain();
      learner.app.uncheckedDatabases.add(code);
      await learner.app.replaceDamagedDatabase();
      if (learner.app.uncheckedDatabases.has(code))
        this.blame(learner, "the database is still damaged");
    });
  }

  private async check(learner: SimulatedLearner, expected: ExpectedState): Promise<void> {
    if (learner.app.CurrentLanguageStore.getState().isLoading) return;
    // A response may be half saved. For example, a set is missing until its new ID is stored.
    if (learner.device.isWriting) return;
    const lost = await findLostEdits(this.world.server, learner, expected, [
      ...this.expectedStates.values(),
    ]);
    learner.runs.check();
    lost.push(...learner.runs.faults.splice(0));
    for (const fault of lost) this.blame(learner, fault);
  }

  private blame({ device }: SimulatedLearner, fault: string): void {
    this.tell("FAULT", fault);
    device.faults.push(fault);
  }

  private disturb({ device }: SimulatedLearner): void {
    if (this.random.happens(0.07)) {
      device.life.statementsLeft = this.random.below(this.random.pick(LATEST_ENDS));
      this.tell(device.name, `will be killed after ${device.life.statementsLeft} statements`);
    }
    if (this.random.happens(0.03)) {
      device.clockError = this.random.pick(CLOCK_ERRORS);
      this.tell(device.name, `clock is off by ${device.clockError}`);
    }
  }

  private start(learner: SimulatedLearner, spot: Spot): void {
    const { name } = learner.device;
    this.tell(name, `starts ${spot}`);
    this.sync(learner, spot).catch((error) => this.tell(name, `sync failed: ${error}`));
  }

  private startUnit({ device, app }: SimulatedLearner, unit: Unit): void {
    this.tell(device.name, `starts ${unit}`);
    app.SynchronizeManager.getInstance()
      .syncUnit(app.SyncUnit[unit])
      .catch((error) => this.tell(device.name, `sync failed: ${error}`));
  }

  /** Changes the language, and starts and aborts syncs while the change is running. */
  private async hurry(learner: SimulatedLearner): Promise<void> {
    const { random, world } = this;
    this.changeLanguage(learner);
    for (let step = 0; step < STEPS_COUNT; step++) {
      await world.time.pass(random.below(LONGEST_STEP));
      learner.runs.check();
      if (random.happens(0.4)) learner.app.SynchronizeManager.getInstance().abort();
      else if (random.happens(0.5)) this.start(learner, random.pick(SPOTS));
      else this.startUnit(learner, random.pick(UNITS));
    }
  }

  /** Changes the language, or has no effect if the app is busy. */
  private changeLanguage({ device, app }: SimulatedLearner): void {
    const pair = this.random.pick(PAIRS);
    this.tell(device.name, `changes the language to ${pair}`);
    new app.LanguageManagerFactory()
      .getManager()
      .changeLanguage(pair)
      .catch((error) => this.tell(device.name, `keeps its language: ${error}`));
  }

  /**
   * Runs `work` without network faults or crashes, except those that it causes itself. A sign-in,
   * for example, needs the network.
   */
  private async undisturbed(learner: SimulatedLearner, work: () => Promise<void>): Promise<void> {
    const { isTroubled } = this.network;
    this.network.isTroubled = false;
    learner.device.life.statementsLeft = Number.POSITIVE_INFINITY;
    await this.world.time.until(work());
    this.network.isTroubled = isTroubled;
  }

  private async signOutAndIn(learner: SimulatedLearner, expected: ExpectedState): Promise<void> {
    this.tell(learner.device.name, "signs out and in again");
    await this.undisturbed(learner, async () => {
      if (this.random.happens(0.5)) {
        const faults = await this.sharedDevices
          .get(learner)
          ?.changeHands(expected, [...this.expectedStates.values()]);
        for (const fault of faults ?? []) this.blame(learner, fault);
        return;
      }
      await learner.signOut();
      await this.signInWithTrouble(learner);
    });
  }

  /**
   * Signs in while some requests are rejected. The learner then continues without the data from
   * these requests.
   */
  private async signInWithTrouble(learner: SimulatedLearner): Promise<void> {
    const { random, network } = this;
    const { tokens } = this.world.server.state;
    for (const action of FIRST_CALLS) if (random.happens(0.3)) network.refused.add(action);
    this.tell(learner.device.name, `requests that will be rejected: ${[...network.refused]}`);
    const { id } = this.world.server.learner.account;
    await learner.signIn(undefined, random.happens(0.3) ? tokens.issue("reset", id) : undefined);
    network.refused.clear();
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
      device.isBusy = false;
      device.life.statementsLeft = Number.POSITIVE_INFINITY;
    }
    // Wait for the last late response.
    await this.world.time.pass(LONGEST_DELAY);
    for (const learner of this.world.learners) await this.startAgainIfEnded(learner);
  }

  /** Syncs each device twice in each language. After the second time, compares all data. */
  private async compare(): Promise<string[]> {
    const { learners, server, time } = this.world;
    const faults: string[] = [];
    for (const isLast of [false, true])
      for (const pair of PAIRS) {
        for (const learner of learners) {
          this.tell(learner.device.name, `last sync of ${pair}`);
          await time.until(this.syncIn(pair, learner, "All"));
          await time.pass(1000);
        }
        const expectedStates = [...this.expectedStates.values()];
        if (isLast) faults.push(...(await findDifferences(server, learners, expectedStates, pair)));
      }
    return faults;
  }

  private async syncIn(pair: string, learner: SimulatedLearner, spot: Spot, timeoutMS?: number) {
    const { ChooseLanguageManager, waitForLanguageChange, SynchronizeManager } = learner.app;
    this.world.server.learner.changeLanguage(pair);
    await waitForLanguageChange();
    // After the last change of language, a sync may still be running. Abort it, because it would
    // continue in the new language.
    SynchronizeManager.getInstance().abort();
    await ChooseLanguageManager.safeChangeLanguage(pair);
    await this.sync(learner, spot, timeoutMS);
  }

  private sync(
    { app }: SimulatedLearner,
    spot: Spot,
    timeoutMS = this.random.pick([0, TIMEOUT]),
  ): Promise<void> {
    return app.SynchronizeManager.getInstance().sync(app.SyncSpot[spot], { timeoutMS });
  }
}

/**
 * Simulates one learner with two devices and random faults. In the end, the data on the devices and
 * the server must be the same.
 */
export async function simulate(seed: number, launch: Launch): Promise<Outcome> {
  const simulation = new Simulation(new SeededRandom(seed), launch);
  const faults = await simulation.run().catch((error) => [`ended with ${error.stack ?? error}`]);
  await simulation.world.end();
  return { faults, story: simulation.story };
}
