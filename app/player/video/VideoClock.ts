import { clock } from "@/platform/clock";

/** Longer than the time between two reports of the page: then the video waits for data. */
const LONGEST_RECKONING = 300;
/** How long after a jump the page may still report the old place. */
const JUMP_TIME = 1000;
/** Seconds between the asked place and the picture at which a video really goes on. */
const JUMP_TOLERANCE = 1;

/** Where a video is. Its page reports ten times a second only: in between the clock tells. */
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

  /** A page that waits for data, or hasn't begun yet, doesn't move. */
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
