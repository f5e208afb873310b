import type { ServerResponse } from "node:http";
import { setTimeout as wait } from "node:timers/promises";
import type { Answer } from "../requests/answers";
import type { Fields } from "../requests/Call";
import { choiceOf, numberOf } from "../requests/fields";

export type Fault =
  /** Refused before anything is applied. */
  | { kind: "refuse"; status?: number; error?: string; description?: string }
  /** Nothing is applied, and no answer ever comes. */
  | { kind: "silent" }
  /** Applied at once, answered late. */
  | { kind: "slow"; ms: number }
  /** Applied at once; the answer's body arrives bit by bit. */
  | { kind: "trickle"; ms: number }
  /** Applied, but the connection breaks before the answer or in the middle of it. */
  | { kind: "lost" }
  | { kind: "cut" }
  /** Applied, but the answer has no body. */
  | { kind: "empty" };

interface PlannedFault {
  on: string;
  fault: Fault;
  left: number;
}

export class Faults {
  private planned: PlannedFault[] = [];

  /**
   * Names a call by its action ("content-lists"), its entry point ("refresh"), "database" for the
   * database file, or "*" for any.
   */
  add(on: string, fault: Fault, times = 1): void {
    this.planned.push({ on, fault, left: times });
  }

  clear(): void {
    this.planned = [];
  }

  /** The fault of the call that just came in, if one is planned; the earliest goes first. */
  take(name: string): Fault | undefined {
    const next = this.planned.find(({ on, left }) => left > 0 && (on === name || on === "*"));
    if (next) next.left -= 1;
    return next?.fault;
  }
}

export function send(response: ServerResponse, { status, headers, body }: Answer): void {
  response.writeHead(status, { ...headers, "content-length": body.length });
  response.end(body);
}

const TRICKLES = 20;

type FaultySend = (response: ServerResponse, answer: Answer, ms: number) => unknown;

/** What the application gets to see of an answer. */
const FAULTY_SENDS: Record<Fault["kind"], FaultySend> = {
  refuse: send,
  silent: () => {},
  slow: async (response, answer, ms) => {
    await wait(ms, undefined, { ref: false });
    send(response, answer);
  },
  trickle: async (response, { status, headers, body }, ms) => {
    response.writeHead(status, { ...headers, "content-length": body.length });
    const piece = Math.ceil(body.length / TRICKLES);
    for (let start = 0; start < body.length && !response.destroyed; start += piece) {
      await wait(ms / TRICKLES, undefined, { ref: false });
      response.write(body.subarray(start, start + piece));
    }
    response.end();
  },
  lost: (response) => response.destroy(),
  cut: (response, { status, headers, body }) => {
    response.writeHead(status, { ...headers, "content-length": body.length });
    response.write(body.subarray(0, Math.ceil(body.length / 2)), () => response.destroy());
  },
  empty: (response, answer) => send(response, { ...answer, body: new Uint8Array() }),
};

const KINDS = Object.keys(FAULTY_SENDS) as Fault["kind"][];

/** A fault as people write it; a slip is refused, or they would wait for a fault that never comes. */
export function faultOf(fields: Fields): Fault {
  const kind = choiceOf(fields, "kind", KINDS);
  if (kind === "slow" || kind === "trickle") return { kind, ms: numberOf(fields, "ms") };
  if (kind !== "refuse") return { kind };
  const status = fields.status === undefined ? undefined : numberOf(fields, "status");
  const { error, description } = fields as Partial<Record<string, string>>;
  return { kind, status, error, description };
}

export const sendFaulty = (response: ServerResponse, answer: Answer, fault: Fault) =>
  FAULTY_SENDS[fault.kind](response, answer, "ms" in fault ? fault.ms : 0);
