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
  /**
   * Called with each result. `isFinished` is true for the last result, which is missing if the run
   * is stopped or fails.
   */
  onRecognition(batch: RecognitionBatch): void;
  onError(message: string): void;
  /** Called with the path of the recording, or undefined if there is none. */
  onRecording(path: string | undefined): void;
}

/** In milliseconds. Gives the recognizer time to get ready. */
const START_DELAY = 300;
/** In milliseconds. Gives the recognizer time to return its last result. */
const STOP_DELAY = 300;
/** In milliseconds. After this much silence, listening ends, even if the recognizer still waits. */
const SILENCE = 5000;

const byConfidence = (one: HeardText, other: HeardText) => other.confidence - one.confidence;

/** Listens to one answer. After `cancel`, the listener isn't called any more. */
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

  /** Stops listening. After that, the listener only gets the recording. */
  stop(): void {
    this.end();
    this.recognition?.stop();
  }

  /** Turns off the microphone immediately, and deletes the recording. */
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

  /**
   * Called after the last result, when the recognizer ends, and after a timeout. Only the first
   * call counts.
   */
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
