import type { SimulatedLearner } from "@/sync/testing/SimulatedLearner";
import type { SimulatedWorld } from "@/sync/testing/SimulatedWorld";
import { QuizEventRoundType } from "../events/QuizEventRoundType";
import type { QuizEventType } from "../events/QuizEventType";
import type { QuizGame } from "../game/QuizGame";
import type * as AppExports from "./appExports";

const { CARD, COMPOSE, COMPOSE_CORRECTION, WRITE, WRITE_CORRECTION } = QuizEventRoundType;
const UNASKED = [CARD, COMPOSE_CORRECTION, WRITE_CORRECTION];
const TYPED = [COMPOSE, WRITE];

const DAY = 86_400_000;
const DAYS_FOR_A_CONTENT = 4;
const MOST_REVIEWS = 60;

const KNOWN = `ifnull(alreadyknown, 0) = 1
  OR ifnull(definition, 0) IN (SELECT definition FROM QVVocab WHERE isalreadyknown = 1)`;

/** Selects the data that must be the same on all devices. */
const STATES = `SELECT ifnull('word ' || definition, 'sentence ' || caption) AS item,
  l2_corr_quiz AS correct, l2_corr_quiz + l2_incorr_quiz AS answers, interval, iteration, ef, due
  FROM QVFluency WHERE NOT (${KNOWN}) ORDER BY item`;

const nameOf = ({ definition, caption }: QuizEventType) =>
  definition ? `word ${definition.id}` : `sentence ${caption?.id}`;

/** Simulates a learner who takes quizzes on most days, on a phone and sometimes on a tablet. */
export class LearningLife {
  readonly faults: string[] = [];
  /** One line for each day with quizzes, to be printed. */
  readonly story: string[] = [];
  private readonly timesRight = new Map<string, number>();
  /** The number of answers that the devices must have stored for each word or sentence. */
  private readonly answers = new Map<string, number>();
  private day = 0;
  /** False while the other device doesn't know the latest answers. */
  private isExchanged = true;

  constructor(
    private readonly world: SimulatedWorld,
    private learner: SimulatedLearner,
  ) {}

  async live(days: number): Promise<void> {
    const { random, learners, time } = this.world;
    for (const end = this.day + days; this.day < end; this.day++) {
      await time.pass(DAY);
      if (random.happens(0.2)) continue;
      const last = this.learner;
      if (this.isExchanged) this.learner = random.pick([...learners, ...learners.slice(0, 1)]);
      // The learner only stays offline on the device that was used last. The other device may not
      // know all earlier answers, so `answers` would get numbers that are too low.
      const isOffline = this.learner === last && random.happens(0.15);
      if (!isOffline) await this.exchange();
      const due = (await this.readDue()).length;
      await this.takeQuiz("rfr-0");
      await this.takeQuiz(await this.getContentOfDay());
      this.isExchanged = !isOffline;
      if (!isOffline) await this.exchange();
      const known = this.answers.size;
      this.story.push(`day ${this.day} on the ${this.learner.device.name}: ${due} of ${known} due`);
    }
  }

  /** Takes review quizzes until nothing is left. After that, nothing may be due any more. */
  async reviewAll(): Promise<void> {
    await this.exchange();
    let reviews = 0;
    while (reviews < MOST_REVIEWS && (await this.takeQuiz("rfr-0", true))) reviews++;
    for (const item of await this.readDue()) this.fail(`${item} is due, but nobody asks for it`);
    await this.exchange();
  }

  /** Checks that both devices have the same data, and that no answer was lost. */
  async compare(): Promise<void> {
    const all: unknown[] = [];
    for (const learner of [...this.world.learners, ...this.world.learners]) {
      this.learner = learner;
      await this.exchange();
      const states = await learner.device.read(STATES);
      const kept = new Map(states.map(({ item, answers }) => [item, answers]));
      for (const [item, count] of this.answers)
        if (kept.get(item) !== count)
          this.fail(`${item} has ${kept.get(item)} answers, not ${count}`);
      all.push(JSON.stringify(states));
    }
    if (all.at(-1) !== all.at(-2)) this.fail("the devices differ");
  }

  private get app() {
    return this.learner.app as typeof AppExports;
  }

  private fail(fault: string): void {
    this.faults.push(`day ${this.day}, ${this.learner.device.name}: ${fault}`);
  }

  private async exchange(): Promise<void> {
    const { SynchronizeManager, SyncUnit } = this.app;
    for (const unit of [SyncUnit.VOCAB, SyncUnit.FLUENCY])
      await this.world.time.until(SynchronizeManager.getInstance().syncUnit(unit));
  }

  private async getContentOfDay(): Promise<string> {
    const contents = await this.learner.device.read("SELECT pk FROM QVContent ORDER BY pk");
    const place = Math.floor(this.day / DAYS_FOR_A_CONTENT) % contents.length;
    return `content-${contents[place]?.pk}`;
  }

  private async readDue(): Promise<unknown[]> {
    const now = Math.floor(this.learner.device.now() / 1000);
    const rows = await this.learner.device.read(
      `SELECT item FROM (${STATES}) WHERE correct > 0 AND due <= ${now}`,
    );
    return rows.map(({ item }) => item);
  }

  /**
   * Takes a quiz. Returns false if there was nothing to ask. Unless `isPatient` is set, the learner
   * may quit early.
   */
  private async takeQuiz(entityTag: string, isPatient = false): Promise<boolean> {
    const { random, time } = this.world;
    const { game, plan } = await time.until(this.app.prepareQuiz({ entityTag }));
    let isFinished = false;
    const onFinish = () => {
      isFinished = true;
    };
    await time.until(game.run(plan, { onNextEvent: () => {}, onFinish }));
    while (!isFinished) {
      await this.goOn(game);
      if (isPatient) continue;
      if (random.happens(0.01)) return true;
      if (random.happens(0.005)) {
        await this.endSuddenly(game);
        return true;
      }
    }
    return plan.length > 0;
  }

  private async goOn(game: QuizGame): Promise<void> {
    const { random, time } = this.world;
    const event = game.getCurrentEvent();
    if (event?.type === CARD && event.definition)
      await time.until(this.app.keepWord(event.definition.id));
    if (!event || UNASKED.includes(event.type)) return game.next();
    if (random.happens(0.03)) return time.until(game.skip());
    if (random.happens(0.01)) {
      await time.until(game.alreadyKnown());
      return this.noteAnswers(event, true);
    }
    const right = this.timesRight.get(nameOf(event)) ?? 0;
    const isRight = random.happens(Math.min(0.95, 0.5 + right * 0.1));
    if (isRight) this.timesRight.set(nameOf(event), right + 1);
    const isTyped = TYPED.includes(event.type);
    if (isTyped) await time.until(game.answer(isRight, { saveResults: false }));
    await time.until(game.answer(isRight, { feedback: !isTyped }));
    game.next();
    await this.noteAnswers(event);
  }

  /** Restarts the app while an answer is being saved. Only this answer may be lost. */
  private async endSuddenly(game: QuizGame): Promise<void> {
    const event = game.getCurrentEvent();
    void game.answer(true);
    await this.world.time.until(this.learner.startAgain());
    if (event) await this.noteAnswers(event, true);
  }

  /**
   * Remembers how many answers the device has stored for the item. Unless `isDoubtful` is set,
   * there must be more than before. Captions with the same sentence share their answers.
   */
  private async noteAnswers(event: QuizEventType, isDoubtful = false): Promise<void> {
    await this.world.time.until(this.app.waitForSavedAnswers());
    const name = nameOf(event);
    const before = this.answers.get(name) ?? 0;
    const same = event.definition
      ? `definition = ${event.definition.id}`
      : `caption IN (SELECT pk FROM QVCaption WHERE hash = '${event.caption?.hash}')`;
    const rows = await this.learner.device.read(
      `SELECT ifnull('word ' || definition, 'sentence ' || caption) AS item,
        l2_corr_quiz + l2_incorr_quiz AS answers, ${KNOWN} AS isKnown FROM QVFluency WHERE ${same}`,
    );
    for (const { item, answers, isKnown } of rows) {
      if (isKnown) this.answers.delete(String(item));
      else this.answers.set(String(item), Number(answers));
    }
    const after = this.answers.get(name) ?? 0;
    if (!isDoubtful && after <= before) this.fail(`${name} had ${before} answers, now ${after}`);
  }
}
