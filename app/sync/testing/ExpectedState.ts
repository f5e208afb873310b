/**
 * Records what a learner has done on one device, which the server must know in the end. If the app
 * is killed, its last change may or may not have been saved. So until a change is confirmed, both
 * the old and the new state are correct.
 */
export class ExpectedState {
  /** The possible states of the learner's data, by names such as "es-en word 3". */
  readonly changes = new Map<string, string[]>();
  /** All states that were ever set, such as "es-en playlist phone 5: here". */
  readonly done = new Set<string>();
  /** The names of deleted playlists. The value is false until the deletion is confirmed. */
  readonly deleted = new Map<string, boolean>();
  /** The number of confirmed answers to each word or caption. */
  readonly answers = new Map<string, number>();
  /** All words and captions with answers, whether they are confirmed or not. */
  readonly answered = new Set<string>();
  /** Confirmed points. `doubtfulPoints` may or may not have been saved. */
  points = 0;
  readonly doubtfulPoints: number[] = [];
  private confirmLast = () => {};
  private confirmsCount = 0;

  /** `place` is the device's position in the list of the learner's devices. */
  constructor(readonly place = 0) {}

  async change(thing: string, state: string, work: () => Promise<unknown>) {
    this.changes.set(thing, [...(this.changes.get(thing) ?? ["missing"]), state]);
    this.done.add(`${thing}: ${state}`);
    await this.do(work, () => void this.changes.set(thing, [state]));
  }

  /**
   * Deletes a playlist. Its items are expected to disappear, too: their names end with the
   * playlist's, as in "1 of phone 5".
   */
  async deleteForGood(name: string, work: () => Promise<unknown>) {
    this.deleted.set(name, false);
    await this.do(work, () => void this.deleted.set(name, true));
  }

  async answer(thing: string, work: () => Promise<unknown>) {
    this.answered.add(thing);
    await this.do(work, () => void this.answers.set(thing, (this.answers.get(thing) ?? 0) + 1));
  }

  async earn(points: number, work: () => Promise<unknown>) {
    this.doubtfulPoints.push(points);
    await this.do(work, () => {
      this.doubtfulPoints.pop();
      this.points += points;
    });
  }

  confirm(hasSurvived: boolean): void {
    if (hasSurvived) this.confirmLast();
    this.confirmLast = () => {};
    this.confirmsCount += 1;
  }

  /**
   * Runs `work`, whose change is confirmed by the next call of `confirm`. If `work` is still
   * running at that time, the change stays unconfirmed.
   */
  private async do(work: () => Promise<unknown>, confirm: () => void): Promise<void> {
    const { confirmsCount } = this;
    await work();
    if (confirmsCount === this.confirmsCount) this.confirmLast = confirm;
  }
}
