import { createHmac } from "node:crypto";
import { OAUTH } from "../settings";

export type TokenKind = "access" | "refresh" | "code" | "reset";

export interface TokenFacts {
  state: "valid" | "expired" | "forged";
  userId: number;
  /** Identifies the sign-in that the token comes from, and with it the learner's device. */
  session: number;
}

/** Tokens contain the learner's id and their own expiry date, so the server doesn't store them. */
export class Tokens {
  /** In seconds. Tests shorten them. */
  readonly lifetimes: Record<TokenKind, number> = {
    access: 3600,
    refresh: 2592000,
    code: 60,
    reset: 86400,
  };
  private latest = 0;
  private readonly voidUpTo: Partial<Record<TokenKind, number>> = {};

  constructor(private readonly now: () => number) {}

  issue(kind: TokenKind, userId: number, session = this.nextNumber()): string {
    const expiry = this.now() + this.lifetimes[kind];
    const facts = [kind, userId, session, expiry, this.nextNumber()].join(".");
    return `${facts}.${this.sealOf(facts)}`;
  }

  /** Invalidates all tokens of this kind that were issued so far. */
  expire(kind: TokenKind): void {
    this.voidUpTo[kind] = this.nextNumber();
  }

  read(kind: TokenKind, token: unknown): TokenFacts {
    const [, facts = "", seal] = /^(.+)\.(\w+)$/.exec(String(token)) ?? [];
    const [itsKind, ...numbers] = facts.split(".");
    const [userId = 0, session = 0, expiry = 0, number = 0] = numbers.map(Number);
    if (itsKind !== kind || seal !== this.sealOf(facts))
      return { state: "forged", userId: 0, session: 0 };
    const isValid = expiry > this.now() && number > (this.voidUpTo[kind] ?? 0);
    return { state: isValid ? "valid" : "expired", userId, session };
  }

  /** Returns a higher number each time, even after a restart, because it is based on the time. */
  private nextNumber(): number {
    this.latest = Math.max(this.latest + 1, Date.now());
    return this.latest;
  }

  private sealOf(facts: string): string {
    return createHmac("sha256", OAUTH.clientSecret).update(facts).digest("hex").slice(0, 32);
  }
}
