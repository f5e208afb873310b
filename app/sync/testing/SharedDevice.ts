import { LEARNER_ACTIONS } from "./actions/LEARNER_ACTIONS";
import { ExpectedState } from "./ExpectedState";
import { compareStates, findUnheard, foreignThings, lostChanges } from "./findDifferences";
import type { LearnerOnServer } from "./LearnerOnServer";
import type { SimulatedLearner } from "./SimulatedLearner";
import { SimulatedWorld } from "./SimulatedWorld";

const { PAIRS } = SimulatedWorld;
const MOST_ACTIONS = 6;
const LONGEST_PAUSE = 2000;
const LONGEST_EXCHANGE = 10_000;
/** If the app is killed during a sign-in, it has run fewer SQL statements than this. */
const LATEST_END = 400;

/**
 * A device whose owner signs out while offline. Until the owner returns, another learner may use
 * it: the visitor, who leaves unsent changes, too.
 */
export class SharedDevice {
  private readonly visitorsExpected: ExpectedState;
  private hasVisitor = false;

  constructor(
    private readonly world: SimulatedWorld,
    private readonly learner: SimulatedLearner,
    private readonly owner: LearnerOnServer,
    private readonly visitor: LearnerOnServer,
    private readonly tell: (event: string) => void,
  ) {
    this.visitorsExpected = new ExpectedState(world.learners.indexOf(learner));
  }

  private get random() {
    return this.world.random;
  }

  /**
   * Lets the owner sign out, the visitor use the device for a while, and the owner return. Returns
   * descriptions of all errors.
   */
  async changeHands(
    expected: ExpectedState,
    allExpected: readonly ExpectedState[],
  ): Promise<string[]> {
    const { random, learner, owner } = this;
    const faults: string[] = [];
    learner.device.isOffline = true;
    await this.spendTime(expected);
    this.tell("signs out while offline");
    await this.leave(expected);
    learner.device.isOffline = false;
    while (random.happens(0.5)) faults.push(...(await this.visit()));
    await this.comeBack(owner);
    return [...faults, ...findUnheard(owner, expected, allExpected)];
  }

  /**
   * Checks at the end of the simulation that none of the visitor's data is missing. Returns
   * descriptions of all errors.
   */
  async compareVisitor(): Promise<string[]> {
    if (!this.hasVisitor) return [];
    await this.learner.signOut();
    await this.comeBack(this.visitor);
    const expectedStates = [this.visitorsExpected];
    const lost = PAIRS.flatMap((pair) => [
      ...lostChanges(this.visitor, expectedStates, pair),
      ...foreignThings(this.visitor, expectedStates, pair),
    ]);
    return [...lost, ...findUnheard(this.visitor, this.visitorsExpected)].map(
      (fault) => `visitor's ${fault}`,
    );
  }

  private async visit(): Promise<string[]> {
    const { random, learner, visitor, visitorsExpected } = this;
    this.hasVisitor = true;
    visitor.changeLanguage(random.pick(PAIRS));
    await this.comeBack(visitor);
    // Sync again: when the server receives answers, it adds their words to the vocabulary, which
    // may already have been synced by then.
    await this.exchange();
    const pair = learner.app.LanguageFactory.getCurrent().code;
    const faults = await compareStates(visitor, learner, pair);
    learner.device.isOffline = random.happens(0.5);
    await this.spendTime(visitorsExpected);
    this.tell("the visitor signs out");
    await this.leave(visitorsExpected);
    learner.device.isOffline = false;
    return faults.map((fault) => `visitor's ${fault}`);
  }

  /**
   * Signs the learner out, or simulates that the server ends the session while the learner is doing
   * something. Doesn't always wait until the sign-out is complete.
   */
  private async leave(expected: ExpectedState): Promise<void> {
    const { random, learner, world } = this;
    const isEnded = random.happens(0.5);
    if (isEnded) {
      for (let count = random.below(4); count > 0; count--) {
        const [name, action] = random.pick(Object.entries(LEARNER_ACTIONS));
        this.tell(`meanwhile: ${name}`);
        action(learner, random, expected).catch((error) => this.tell(`fails: ${error}`));
        expected.confirm(false);
        if (random.happens(0.5)) await world.time.timers.wait(random.below(30));
      }
      if (random.happens(0.3)) void this.changeLanguage(random.pick(PAIRS)).catch(() => {});
      if (random.happens(0.5)) await world.time.timers.wait(random.below(100));
    }
    const signOut = isEnded ? learner.beSignedOut() : learner.signOut();
    if (random.happens(0.5)) return signOut;
    while (learner.app.User.getCurrent().id) await world.time.timers.wait(10);
    this.tell("doesn't wait for the end of the sign-out");
  }

  /** Performs random actions one after another, and sometimes changes the language in between. */
  private async spendTime(expected: ExpectedState): Promise<void> {
    const { random, learner, world } = this;
    for (let count = random.below(MOST_ACTIONS); count >= 0; count--) {
      const [name, action] = random.pick(Object.entries(LEARNER_ACTIONS));
      this.tell(`${learner.device.isOffline ? "offline: " : ""}${name}`);
      // During a change of language, the learner only sees a loader.
      await learner.app.waitForLanguageChange();
      await action(learner, random, expected);
      expected.confirm(true);
      if (random.happens(0.3)) await this.changeLanguage(random.pick(PAIRS));
      await world.time.timers.wait(random.below(LONGEST_PAUSE));
    }
  }

  private async changeLanguage(pair: string): Promise<void> {
    const { LanguageManagerFactory } = this.learner.app;
    this.tell(`changes the language to ${pair}`);
    await new LanguageManagerFactory().getManager().changeLanguage(pair);
  }

  /** Signs a learner in and syncs. The app may be killed during the sign-in. */
  private async comeBack({ account }: LearnerOnServer): Promise<void> {
    const { random, learner, world } = this;
    const { life } = learner.device;
    this.tell(`${account.name} signs in`);
    if (random.happens(0.3)) life.statementsLeft = random.below(LATEST_END);
    await Promise.race([learner.signIn(account.email), life.ended]);
    if (life.isOver) {
      this.tell("starts again");
      await learner.startAgain();
    }
    learner.device.life.statementsLeft = Number.POSITIVE_INFINITY;
    await this.exchange();
    // Wait until the changes in other languages have been sent in the background, too.
    await world.time.timers.wait(LONGEST_EXCHANGE);
  }

  private async exchange(): Promise<void> {
    const { SynchronizeManager, SyncSpot } = this.learner.app;
    await SynchronizeManager.getInstance().sync(SyncSpot.All);
  }
}
