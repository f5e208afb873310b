import { clock } from "@/platform/clock";

/**
 * In milliseconds. If there is no report for longer than this, the video is waiting for data, so
 * the estimated position stops.
 */
const LONGEST_RECKONING = 300;
/** In milliseconds. For this long after a jump, reports of the old position are ignored. */
const JUMP_TIME = 1000;
/** In seconds. A position this close to the requested one means that the jump is complete. */
const JUMP_TOLERANCE = 1;

/** The current position of a video, estimated between two reports of its page. */
export class VideoClock {
  private reported = { position: 0, at: 0 };
  private jump: { target: number; until: number } | undefined;
  private isMoving = false;
  private rate = 1;

  report(position: number): void {
    const at = clock.now();
    if (this.jump) {
      const hasArrived = Math.abs(position - this.jump.target) < JUMP_TOLERANCE;
      if (!hasArrived && at < this.jump.until) return;
      this.jump = undefined;
    }
    this.reported = { position, at };
  }

  /** False while the video is paused, waiting for data or not started yet. */
  setMoving(isMoving: boolean): void {
    this.reported = { position: this.getPosition(), at: clock.now() };
    this.isMoving = isMoving;
  }

  setRate(rate: number): void {
    this.reported = { position: this.getPosition(), at: clock.now() };
    this.rate = rate;
  }

  jumpTo(target: number): void {
    const at = clock.now();
    this.jump = { target, until: at + JUMP_TIME };
    this.reported = { position: target, at };
  }

  getPosition(): number {
    const { position, at } = this.reported;
    if (!this.isMoving || this.jump) return position;
    return position + (Math.min(clock.now() - at, LONGEST_RECKONING) / 1000) * this.rate;
  }
}
