import { createStore } from "zustand/vanilla";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { SpeechRecognitionAnswer } from "@/core/shared/speechAnswers";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { timers } from "@/platform/timers";
import { Speech } from "@/player/speech/Speech";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { RecognitionButtonStateType } from "./RecognitionButtonStateType";
import { RecognitionChecker, type SpokenAnswer } from "./RecognitionChecker";
import { RecognitionRun } from "./RecognitionRun";

const { Default, Success, Warning, Incorrect, Recording, RepeatNeeded, CantSpeakNow } =
  RecognitionButtonStateType;

interface SpeakingState {
  type: RecognitionButtonStateType;
  /** The recognized text, or the expected text after a right answer. */
  text: string;
  button: QuizButtonType;
  /** True while the microphone is being turned on. */
  isStarting: boolean;
  /** The path of the latest recording. Null until it has been saved, undefined if there is none. */
  recording: string | null | undefined;
}

const BEGINNING: SpeakingState = {
  type: Default,
  text: "",
  button: QuizButtonType.CANT_SPEAK,
  isStarting: false,
  recording: undefined,
};

const VERDICTS = {
  [SpeechRecognitionAnswer.CORRECT]: Success,
  [SpeechRecognitionAnswer.ALMOST_CORRECT]: Warning,
  [SpeechRecognitionAnswer.INCORRECT]: Incorrect,
  [SpeechRecognitionAnswer.UNKNOWN]: Incorrect,
  [SpeechRecognitionAnswer.UNRECOGNIZED]: RepeatNeeded,
};

const BUTTONS: Partial<Record<RecognitionButtonStateType, QuizButtonType>> = {
  [Success]: QuizButtonType.CONTINUE_SUCCESS,
  [Warning]: QuizButtonType.CONTINUE_WARNING,
  [RepeatNeeded]: QuizButtonType.CONTINUE_WARNING,
  [Incorrect]: QuizButtonType.CONTINUE_FAIL,
  [RecognitionButtonStateType.Error]: QuizButtonType.CONTINUE_FAIL,
  [CantSpeakNow]: QuizButtonType.CONTINUE,
};

/**
 * In milliseconds. The sound for a right answer is played after this time. The microphone is then
 * off, and can't pick it up.
 */
const FEEDBACK_DELAY = 200;
const SILENCE = /no speech was detected|no-speech/i;

/**
 * Lets the learner try to say a word or sentence until it is right. Only the right answer is saved.
 */
export class SpeakingQuestion {
  readonly state = createStore<SpeakingState>(() => BEGINNING);
  private readonly checker: RecognitionChecker;
  private run: RecognitionRun | undefined;
  private isAnswered = false;

  constructor(
    private readonly event: QuizEventType,
    private readonly game: RunningQuiz,
    /** Explains how to fix an error, if the learner can do that. */
    private readonly showHelp: (message: string) => void,
  ) {
    this.checker = new RecognitionChecker(event);
  }

  /** Starts listening, or starts again if it is already listening. */
  listen(): void {
    if (this.isAnswered || this.state.getState().isStarting) return;
    // Otherwise, the microphone could pick up the answer from the device's own speaker.
    Speech.getInstance().stop();
    this.run?.cancel();
    this.state.setState({ isStarting: true, recording: null });
    this.run = new RecognitionRun({
      onListening: () => this.state.setState({ type: Recording, isStarting: false }),
      onRecognition: (batch) => {
        const answer = this.checker.checkBatch(batch);
        if (answer) inBackground(this.receive(answer), [LogTag.SPEECH_RECOGNITION]);
      },
      onError: (message) => this.fail(message),
      onRecording: (recording) => this.state.setState({ recording }),
    });
    inBackground(this.run.start(), [LogTag.SPEECH_RECOGNITION]);
  }

  /**
   * The action of the main button, which says "Can't speak now" or "Continue". Does nothing while a
   * right answer is being saved.
   */
  async goOn(): Promise<void> {
    const { button } = this.state.getState();
    if (button !== QuizButtonType.CANT_SPEAK) return this.game.next();
    if (this.isAnswered) return;
    this.isAnswered = true;
    this.run?.cancel();
    this.show(CantSpeakNow);
    await this.game.skipSpeakingQuestion();
  }

  /**
   * Stops listening while the device speaks or the question isn't visible. The learner can start
   * again.
   */
  interrupt(): void {
    const { type, isStarting } = this.state.getState();
    if (this.isAnswered || (type !== Recording && !isStarting)) return;
    this.run?.cancel();
    this.state.setState({ type: Default, isStarting: false });
  }

  /** Stops listening, because the learner has left the question. */
  close(): void {
    this.run?.cancel();
  }

  private async receive({ type, text }: SpokenAnswer): Promise<void> {
    if (type !== SpeechRecognitionAnswer.CORRECT) return this.show(VERDICTS[type], text);
    this.isAnswered = true;
    this.run?.stop();
    const answered = this.game.answer(true, { feedback: false });
    await timers.wait(FEEDBACK_DELAY);
    await answered;
    if (this.game.getCurrentEvent() !== this.event) return;
    this.show(Success, this.getPinyin() ?? text);
    await this.game.answer(true, { saveResults: false });
  }

  private show(type: RecognitionButtonStateType, text = ""): void {
    const button = BUTTONS[type] ?? QuizButtonType.CANT_SPEAK;
    this.state.setState({ type, text, button, isStarting: false });
  }

  private fail(message: string): void {
    new ErrorManager(message).log([LogTag.SPEECH_RECOGNITION]);
    const isSilence = SILENCE.test(message);
    this.show(isSilence ? RepeatNeeded : RecognitionButtonStateType.Error);
    if (!isSilence) this.showHelp(message);
  }

  /**
   * Returns the answer in pinyin if the learner has turned off questions about Chinese characters.
   */
  private getPinyin(): string | undefined {
    const { useDefaultQuestions } = SettingsFactory.quizSettings().getSettings();
    if (!LanguageFactory.getHelper().isChinese() || useDefaultQuestions) return;
    const titles = new TitlePreparator();
    const { definition, caption } = this.event;
    return definition
      ? titles.getDefinitionTitle(definition, 1)
      : titles.getGluedSentence(caption, " ", 1);
  }
}
