import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { taskQueue } from "@/platform/taskQueue";
import { timers } from "@/platform/timers";
import { startTimeout } from "@/platform/timers/startTimeout";
import { Speech } from "@/player/speech/Speech";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizAnswerType } from "../events/QuizAnswerType";
import { QuizEventStatus } from "../events/QuizEventStatus";
import type { QuizEventType } from "../events/QuizEventType";
import { hasWords } from "../loading/isAskable";
import { QuizLoader } from "../loading/QuizLoader";
import { keepWord } from "../results/keepWord";
import { dropOtherSpeakingQuestions, letAskableGoFirst } from "../results/planChanges";
import type { UserActionReceiver } from "../results/UserActionReceiver";
import { finishAnswer } from "../results/waitForSavedAnswers";
import type { QuizAnswerOptions, RunningQuiz } from "./RunningQuiz";

/** In milliseconds. After this time, a new question is on the screen. */
const QUESTION_STANDS = 200;
const HEARD_FIRST = 2;
/**
 * In milliseconds. After this time, the quiz starts even if its first recordings haven't loaded.
 */
const LONGEST_WAIT_FOR_SOUND = 1000;
/**
 * In milliseconds. After this time, the quiz continues without the missing sentences. The requests
 * themselves only time out much later.
 */
const LONGEST_WAIT_FOR_SENTENCES = 5000;

type Plan = readonly QuizEventType[];

interface QuizListeners {
  onNextEvent(event: QuizEventType): void;
  /** Called if the next question has to wait for its sentences. */
  onWait?(): void;
  /** Called once. The events in `plan` contain the results. */
  onFinish(plan: Plan): void;
}

const { CORRECT, INCORRECT, DONT_KNOWN, ALREADY_KNOWN, NONE } = QuizAnswerType;

const STATUSES = {
  [CORRECT]: QuizEventStatus.ANSWERED_CORRECT,
  [INCORRECT]: QuizEventStatus.ANSWERED_INCORRECT,
  [DONT_KNOWN]: QuizEventStatus.ANSWERED_DONT_KNOW,
  [ALREADY_KNOWN]: QuizEventStatus.MARK_ALREADY_KNOWN,
};

/** Runs a quiz, one question after the other. Answers can change the questions that follow. */
export class QuizGame implements RunningQuiz {
  private plan: Plan = [];
  private current: QuizEventType | undefined;
  private listeners: QuizListeners | undefined;
  private readonly inTurn = taskQueue();
  /** The number of answers and other changes that haven't been applied to the plan yet. */
  private openAnswers = 0;
  private isNextAsked = false;
  /** False while questions may still lack the sentences that they need. */
  private isComplete = false;
  private rest = Promise.resolve();
  private stopWaiting = () => {};
  /**
   * The latest question whose result was saved. Typed answers are checked first, and saved later.
   */
  private saved: QuizEventType | undefined;
  private isFinished = false;

  constructor(private readonly receiver: UserActionReceiver) {}

  /** Starts the quiz with its first question. If there is none, the quiz ends immediately. */
  async run(events: Plan, listeners: QuizListeners): Promise<void> {
    this.listeners = listeners;
    const loader = new QuizLoader();
    this.plan = await loader.loadQuizData(events);
    this.isComplete = loader.isWhole();
    if (!this.isComplete) this.rest = this.loadRest(loader);
    const firstSound = loader.preloadSound(this.plan.slice(0, HEARD_FIRST));
    const allSound = Promise.all([this.rest, firstSound]).then(() =>
      loader.preloadSound(this.plan),
    );
    inBackground(allSound, [LogTag.QUIZ]);
    await Promise.race([firstSound, timers.wait(LONGEST_WAIT_FOR_SOUND)]);
    this.next();
    if (this.isNextAsked) await this.rest;
  }

  getCurrentEvent(): QuizEventType | undefined {
    return this.current;
  }

  getPlan(): Plan {
    return this.plan;
  }

  allSentencesCame(): Promise<void> {
    return this.rest;
  }

  getProgress(): number {
    const place = this.current ? this.plan.indexOf(this.current) : -1;
    return place < 0 ? 0 : Math.ceil((place * 100) / this.plan.length);
  }

  keepWord(definitionId: number): void {
    this.receiver.finishSaving(keepWord(definitionId));
  }

  answer(isCorrect: boolean, options?: QuizAnswerOptions): Promise<void> {
    return this.receive(isCorrect ? CORRECT : INCORRECT, options);
  }

  skip(): Promise<void> {
    return this.leaveWith(DONT_KNOWN);
  }

  alreadyKnown(): Promise<void> {
    return this.leaveWith(ALREADY_KNOWN);
  }

  async skipSpeakingQuestion(): Promise<void> {
    SettingsFactory.quizSettings().disallowTemporarySpeakingQuestions();
    const event = this.current;
    if (event) await this.changePlan((plan) => dropOtherSpeakingQuestions(event, plan));
  }

  /**
   * Goes to the next question once all answers have been applied, because they may add questions.
   */
  next(): void {
    this.isNextAsked = true;
    if (this.openAnswers === 0) this.goOn();
  }

  finish(): void {
    if (this.isFinished) return;
    this.isFinished = true;
    stopSpeech();
    this.saveChecked();
    this.listeners?.onFinish(this.plan);
  }

  /** When the learner quits, saves the current answer if it has only been checked. */
  private saveChecked(): void {
    const { current, saved } = this;
    if (!current || current === saved || current.answerResult === NONE) return;
    void this.answer(current.answerResult === CORRECT, { feedback: false });
  }

  private show(event: QuizEventType | undefined): void {
    if (!event) {
      this.finish();
      return;
    }
    this.current = event;
    stopSpeech();
    this.listeners?.onNextEvent(event);
    // Logs later, so that logging doesn't delay the question.
    timers.after(QUESTION_STANDS, () => logQuestion(event));
  }

  private goOn(): void {
    if (this.isFinished) return;
    // If the current question is no longer in the plan, the quiz ends.
    const place = this.current ? this.plan.indexOf(this.current) + 1 || this.plan.length : 0;
    if (!this.isComplete && this.plan[place]) {
      const plan = letAskableGoFirst(this.plan, place);
      if (!plan) {
        if (this.current) this.listeners?.onWait?.();
        // Continues without the sentences after a while. Only a quiz that consists of sentences
        // can't start without them.
        if (this.current || this.plan.some(({ definition }) => definition))
          startTimeout(LONGEST_WAIT_FOR_SENTENCES, () => this.stopWaiting());
        return;
      }
      this.plan = plan;
    }
    this.isNextAsked = false;
    this.show(this.plan[place]);
  }

  private async loadRest(loader: QuizLoader): Promise<void> {
    const waitedEnough = new Promise<never>((_resolve, reject) => {
      this.stopWaiting = () => reject(new Error("The quiz goes on without its sentences"));
    });
    const [download] = await Promise.allSettled([Promise.race([loader.download(), waitedEnough])]);
    await this.changePlan(async (plan) => {
      // Doesn't change the current question if its sentences are already visible.
      const isShown = (event: QuizEventType) =>
        event === this.current && event.sentences.length > 0;
      const completion = loader.complete(plan.filter((event) => !isShown(event)));
      const steps = [download, ...(await Promise.allSettled([completion]))];
      this.isComplete = true;
      return withoutUnreadable(plan, steps);
    });
  }

  /** Applies the result and goes on. Ignores further presses until the next question is shown. */
  private async leaveWith(result: keyof typeof STATUSES): Promise<void> {
    if (this.isNextAsked) return;
    const received = this.receive(result);
    this.next();
    await received;
  }

  private async receive(result: keyof typeof STATUSES, options?: QuizAnswerOptions): Promise<void> {
    const event = this.current;
    if (!event) return;
    event.answerResult = result;
    event.status = STATUSES[result];
    if (options?.saveResults !== false) this.saved = event;
    await this.changePlan((plan) => this.receiver.applyActions(event, plan, options));
  }

  private async changePlan(change: (plan: Plan) => Plan | Promise<Plan>): Promise<void> {
    this.openAnswers += 1;
    const work = this.inTurn(async () => {
      this.plan = await change(this.plan);
    });
    finishAnswer(work);
    await work;
    this.openAnswers -= 1;
    if (this.isNextAsked && this.openAnswers === 0) this.goOn();
  }
}

/**
 * Removes captions without words, which can't be asked. If no question is left, throws the loading
 * error. Otherwise, errors are only logged.
 */
function withoutUnreadable(plan: Plan, steps: readonly PromiseSettledResult<void>[]): Plan {
  const askable = plan.filter(({ caption }) => !caption || hasWords(caption));
  for (const step of steps) {
    if (step.status === "fulfilled") continue;
    if (askable.length === 0) throw step.reason;
    new ErrorManager(step.reason).log([LogTag.QUIZ]);
  }
  return askable;
}

/** Stops all speech, and again a little later, in case the previous question was about to speak. */
function stopSpeech(): void {
  const stop = () => Speech.getInstance().stop();
  stop();
  timers.after(QUESTION_STANDS, stop);
}

function logQuestion({
  caption,
  definition,
  round,
  section,
  sentences,
  type,
}: QuizEventType): void {
  const question = {
    id: (caption ?? definition)?.id,
    type: caption ? "c" : "d",
    round,
    section,
    sentences: sentences.map(({ id }) => id),
    screen: type,
  };
  LogFactory.getOuter().log(JSON.stringify(question), [LogTag.QUIZ]);
}
