/** What a learner did on one device, as the server has to know it in the end. */
export class Diary {
  /** By thing ("es-en word 3"): its last state, and states of which a sudden end left doubt. */
  readonly changes = new Map<string, string[]>();
  /** Names of what never comes back; false where a sudden end left doubt. */
  readonly deleted = new Map<string, boolean>();
  /** Points that are earned for sure, and those that may be lost with the application. */
  points = 0;
  readonly doubtfulPoints: number[] = [];

  async change(thing: string, state: string, work: () => Promise<unknown>) {
    this.changes.set(thing, [...(this.changes.get(thing) ?? ["missing"]), state]);
    await work();
    this.changes.set(thing, [state]);
  }

  /** Takes everything along that belongs to it: "1 of phone 5" goes with "phone 5". */
  async deleteForGood(name: string, work: () => Promise<unknown>) {
    this.deleted.set(name, false);
    await work();
    this.deleted.set(name, true);
  }

  async earn(points: number, work: () => Promise<unknown>) {
    this.doubtfulPoints.push(points);
    await work();
    this.doubtfulPoints.pop();
    this.points += points;
  }
}
