import type { ServerResponse } from "node:http";
import { setTimeout as wait } from "node:timers/promises";
import type { Fields } from "../requests/Call";
import { choiceOf, numberOf } from "../requests/fields";
import type { HttpResponse } from "../requests/responses";

export type Fault =
  /** The request is rejected and has no effect. */
  | { kind: "refuse"; status?: number; error?: string; description?: string }
  /** The request has no effect and never gets a response. */
  | { kind: "silent" }
  /** The request takes effect immediately, but the response is delayed by `ms`. */
  | { kind: "slow"; ms: number }
  /** The request takes effect immediately, but the response takes `ms` to arrive, bit by bit. */
  | { kind: "trickle"; ms: number }
  /** The request takes effect, but the connection breaks before the response. */
  | { kind: "lost" }
  /** The request takes effect, but the connection breaks in the middle of the response. */
  | { kind: "cut" }
  /** The request takes effect, but the response has no body. */
  | { kind: "empty" };

interface PlannedFault {
  on: string;
  fault: Fault;
  left: number;
}

export class Faults {
  private planned: PlannedFault[] = [];

  /**
   * `on` names the requests: by their action ("content-lists"), by their endpoint if it has no
   * actions ("refresh"), "database" for the database file, "player" for the player page and its
   * films, or "*" for all of these.
   */
  add(on: string, fault: Fault, times = 1): void {
    this.planned.push({ on, fault, left: times });
  }

  clear(): void {
    this.planned = [];
  }

  /** Returns the next fault planned for this request, if any, and uses it up. */
  take(name: string): Fault | undefined {
    const next = this.planned.find(({ on, left }) => left > 0 && (on === name || on === "*"));
    if (next) next.left -= 1;
    return next?.fault;
  }
}

export function send(response: ServerResponse, { status, headers, body }: HttpResponse): void {
  response.writeHead(status, { ...headers, "content-length": body.length });
  response.end(body);
}

const TRICKLES = 20;

type FaultySend = (response: ServerResponse, reply: HttpResponse, ms: number) => unknown;

/** How each fault sends the response. */
const FAULTY_SENDS: Record<Fault["kind"], FaultySend> = {
  refuse: send,
  silent: () => {},
  slow: async (response, reply, ms) => {
    await wait(ms, undefined, { ref: false });
    send(response, reply);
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
  empty: (response, reply) => send(response, { ...reply, body: new Uint8Array() }),
};

const KINDS = Object.keys(FAULTY_SENDS) as Fault["kind"][];

/** Reads a fault from a request body. Rejects mistakes: a misspelled fault would never occur. */
export function faultOf(fields: Fields): Fault {
  const kind = choiceOf(fields, "kind", KINDS);
  if (kind === "slow" || kind === "trickle") return { kind, ms: numberOf(fields, "ms") };
  if (kind !== "refuse") return { kind };
  const status = fields.status === undefined ? undefined : numberOf(fields, "status");
  const { error, description } = fields as Partial<Record<string, string>>;
  return { kind, status, error, description };
}

export const sendFaulty = (response: ServerResponse, reply: HttpResponse, fault: Fault) =>
  FAULTY_SENDS[fault.kind](response, reply, "ms" in fault ? fault.ms : 0);
