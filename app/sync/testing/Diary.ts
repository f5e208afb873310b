/**
 * What a learner did on one device, as the server has to know it in the end. A sudden end leaves doubt
 * about the last thing: until it is confirmed, both its old and its new state are right.
 */
export class Diary {
  /** Possible states by thing ("es-en word 3"). */
  readonly changes = new Map<string, string[]>();
  /** Everything that was ever done: "es-en word 3: visible". */
  readonly done = new Set<string>();
  /** Names of what never comes back; false while in doubt. */
  readonly deleted = new Map<string, boolean>();
  /** How often each word or sentence was answered here, for sure. */
  readonly answers = new Map<string, number>();
  /** The same things, and those in doubt. */
  readonly answered = new Set<string>();
  /** Points that are earned for sure, and those in doubt. */
  points = 0;
  readonly doubtfulPoints: number[] = [];
  private confirmLast = () => {};
  private confirmsCount = 0;

  /** Of its device among the learner's. */
  constructor(readonly place = 0) {}

  async change(thing: string, state: string, work: () => Promise<unknown>) {
    this.changes.set(thing, [...(this.changes.get(thing) ?? ["missing"]), state]);
    this.done.add(`${thing}: ${state}`);
    await this.do(work, () => void this.changes.set(thing, [state]));
  }

  /** Takes everything along that belongs to it: "1 of phone 5" goes with "phone 5". */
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

  /** What ends only after the question whether it has survived stays in doubt. */
  private async do(work: () => Promise<unknown>, confirm: () => void): Promise<void> {
    const { confirmsCount } = this;
    await work();
    if (confirmsCount === this.confirmsCount) this.confirmLast = confirm;
  }
}
