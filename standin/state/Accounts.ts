import { createHash } from "node:crypto";
import type { Fields } from "../requests/Call";

export interface Account {
  id: number;
  email: string;
  /** The MD5 hash of the password in lower-case hexadecimal, as the app sends it to sign in. */
  passwordDigest: string;
  username: string;
  /** The code of the language pair that the learner is studying, such as "es-en". */
  primaryPair: string;
  created: number;
  /** The settings as the app has sent them, from its settings pages and the sign-up. */
  settings: Fields;
  /** The learner's time zone in minutes ahead of UTC, as last sent by a device. */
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
   * Never returns an id that was used before, even by an earlier run of the server: devices may
   * still store the tokens and data of the old account, and would mix up the two learners.
   */
  private nextId(): number {
    this.latestId = Math.max(this.latestId + 1, Math.floor(Date.now() / 1000));
    return this.latestId;
  }
}
