import { attempt } from "@/core/logging/attempt";
import { failureJson } from "@/core/logging/failureJson";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { files } from "@/platform/files";
import { speechRecognition } from "@/platform/speechRecognition";
import type { HeardText, Recognition } from "@/platform/speechRecognition/types";
import { timers } from "@/platform/timers";
import type { Timer } from "@/platform/timers/types";
import { isRecognitionPermitted } from "./isRecognitionPermitted";
import type { RecognitionBatch } from "./RecognitionBatch";

export interface RecognitionListener {
  onListening(): void;
  /** The last batch is the finished one, if no error takes its place. */
  onRecognition(batch: RecognitionBatch): void;
  onError(message: string): void;
  /** Of what the learner has said; without a path there is none. */
  onRecording(path: string | undefined): void;
}

/** What the recognizer takes to be ready, and to come to its last result. */
const START_DELAY = 300;
const STOP_DELAY = 300;
/** Then the learner has ended, whatever the recognizer still waits for. */
const SILENCE = 5000;

const byConfidence = (one: HeardText, other: HeardText) => other.confidence - one.confidence;

/** Listens once. A cancelled run delivers nothing any more, wherever it stands. */
export class RecognitionRun {
  private recognition: Recognition | undefined;
  private timer: Timer | undefined;
  private heard: readonly string[] = [];
  private isOver = false;
  private isCancelled = false;

  constructor(private readonly listener: RecognitionListener) {}

  async start(): Promise<void> {
    if (!(await isRecognitionPermitted())) return this.fail("Permissions is not granted");
    await timers.wait(START_DELAY);
    if (this.isOver) return;
    try {
      this.recognition = speechRecognition.start(LanguageFactory.getCurrent().bcp47, {
        onStart: () => !this.isOver && this.listener.onListening(),
        onResult: (texts, isFinal) => this.receive(texts, isFinal),
        onError: (message) => this.fail(message),
        onEnd: () => this.finish(),
      });
    } catch (error) {
      return this.fail(failureJson(error));
    }
    this.waitForSilence();
    const path = await this.recognition.recording;
    if (!this.isCancelled) this.listener.onRecording(path);
  }

  /** Enough was heard. The recording still comes. */
  stop(): void {
    this.end();
    this.recognition?.stop();
  }

  /** The microphone is off at once, and nothing is left of what was said. */
  cancel(): void {
    if (this.isCancelled) return;
    this.isCancelled = true;
    this.end();
    this.recognition?.abort();
    void attempt("Removing a recording", async () => {
      const path = await this.recognition?.recording;
      if (path) await files.delete(path);
    });
  }

  private waitForSilence(): void {
    timers.cancel(this.timer);
    this.timer = timers.after(SILENCE, () => {
      this.recognition?.stop();
      this.timer = timers.after(STOP_DELAY, () => this.finish());
    });
  }

  private receive(texts: readonly HeardText[], isFinal: boolean): void {
    if (this.isOver) return;
    const batch = [...texts].sort(byConfidence).map(({ text }) => text);
    if (batch.length > 0) this.heard = batch;
    if (isFinal) this.finish(batch);
    else if (batch.length > 0) {
      this.waitForSilence();
      this.listener.onRecognition({ batch, isFinished: false });
    }
  }

  /** The recognizer's last result, its end and the timer may all come: the first one counts. */
  private finish(batch = this.heard): void {
    if (this.isOver) return;
    this.end();
    this.listener.onRecognition({ batch, isFinished: true });
  }

  private fail(message: string): void {
    if (this.isOver) return;
    this.end();
    this.listener.onError(message);
  }

  private end(): void {
    this.isOver = true;
    timers.cancel(this.timer);
  }
}
