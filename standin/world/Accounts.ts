import { createHash } from "node:crypto";
import type { Fields } from "../requests/Call";

export interface Account {
  id: number;
  email: string;
  /** As the sign-in sends it: the password's MD5 in lower-case hexadecimal. */
  passwordDigest: string;
  username: string;
  /** The pair that the learner studies. */
  primaryPair: string;
  created: number;
  /** What the settings pages and the sign-up told, under the names in which they told it. */
  settings: Fields;
  /** How far the learner's clock is ahead of UTC, as a device told. */
  minutesEast?: number;
}

export const digestOf = (password: string) => createHash("md5").update(password).digest("hex");

export class Accounts {
  private readonly byId = new Map<number, Account>();
  private latestId = 0;

  constructor(private readonly areIdsLasting: boolean) {}

  add(facts: Omit<Account, "id" | "settings"> & Partial<Account>): Account {
    const id = (this.areIdsLasting && facts.id) || this.nextId();
    const account = { settings: {}, ...facts, id };
    this.byId.set(id, account);
    return account;
  }

  get(id: number): Account | undefined {
    return this.byId.get(id);
  }

  withEmail(email: string): Account | undefined {
    const wanted = email.trim().toLowerCase();
    return [...this.byId.values()].find((account) => account.email.toLowerCase() === wanted);
  }

  delete(id: number): void {
    this.byId.delete(id);
  }

  empty(): void {
    this.byId.clear();
  }

  /**
   * Never one that somebody has had, also before a restart: their devices still hold its tokens and its
   * rows, and would take the new learner for the old one.
   */
  private nextId(): number {
    this.latestId = Math.max(this.latestId + 1, Math.floor(Date.now() / 1000));
    return this.latestId;
  }
}
