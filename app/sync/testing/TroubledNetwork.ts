import type { Http, HttpCall } from "@/platform/http/types";
import type { ServerState } from "../../../standin/state/ServerState";
import { damagedArchive } from "./damagedArchive";
import type { SimulatedWorld } from "./SimulatedWorld";
import { withBadEntries } from "./withBadEntries";

const broken = () => new TypeError("Network request failed");

interface Trouble {
  probability: number;
  disturb(send: Http["send"], world: SimulatedWorld): Http["send"];
}

/** In milliseconds. Shorter than the app's default timeout for a response. */
export const LONGEST_DELAY = 50_000;
const LONGEST_DELAYS = [1000, 5000, LONGEST_DELAY];

/** Returns the age of the access token in seconds, or NaN if the request has none. */
function ageOfToken({ headers }: HttpCall, { now, tokens }: ServerState): number {
  const [, , , expiry] = headers?.Authorization?.split(".") ?? [];
  return now() + tokens.lifetimes.access - Number(expiry);
}

const TROUBLES: Record<string, Trouble> = {
  "the response is late": {
    probability: 0.24,
    disturb:
      (send, { time, random }) =>
      async (url, call) => {
        const response = await send(url, call);
        await time.timers.wait(random.below(random.pick(LONGEST_DELAYS)));
        return response;
      },
  },

  "the response is lost": {
    probability: 0.08,
    disturb: (send) => async (url, call) => {
      await send(url, call);
      throw broken();
    },
  },

  "the response is truncated": {
    probability: 0.08,
    disturb: (send) => async (url, call) => {
      const response = await send(url, call);
      return { ...response, bytes: response.bytes.subarray(0, response.bytes.length / 2) };
    },
  },

  "each list contains an invalid entry": {
    probability: 0.08,
    disturb:
      (send, { random }) =>
      async (url, call) => {
        const response = await send(url, call);
        return url.includes("/access/") ? withBadEntries(response, random) : response;
      },
  },

  /*
   * The server may or may not have processed the request. Requests for a new token are left out,
   * because this response would end the session.
   */
  "an error has the status code of a success": {
    probability: 0.06,
    disturb:
      (send, { random }) =>
      async (url, call) => {
        if (url.includes("/refresh/")) return send(url, call);
        if (random.happens(0.5)) await send(url, call);
        const body = { error: "busy", error_description: "Too many learners" };
        return { status: 200, headers: {}, bytes: Buffer.from(JSON.stringify(body)) };
      },
  },

  "the request is lost": {
    probability: 0.08,
    disturb: () => async () => {
      throw broken();
    },
  },

  "the dictionary's archive is damaged": {
    probability: 0.32,
    disturb:
      (send, { random }) =>
      async (url, call) =>
        url.includes("action=definitions")
          ? { status: 200, headers: {}, bytes: damagedArchive(random) }
          : send(url, call),
  },

  /* Never rejects a new token, because that would rightly end the session. */
  "the access token is rejected early": {
    probability: 0.08,
    disturb:
      (send, { server }) =>
      async (url, call) => {
        if (!(ageOfToken(call, server.state) > 60)) return send(url, call);
        const body = { error: "invalid-access", error_description: "" };
        return { status: 401, headers: {}, bytes: Buffer.from(JSON.stringify(body)) };
      },
  },
};

/** The network between the devices and the server, with random faults. */
export class TroubledNetwork {
  isTroubled = false;

  /** Actions whose next request the server rejects, even if there are no other faults. */
  readonly refused = new Set<string>();

  constructor(private readonly world: SimulatedWorld) {}

  readonly send: Http["send"] = async (url, call) => {
    const action = new URL(url).searchParams.get("action") ?? "";
    if (this.refused.delete(action)) return { status: 500, headers: {}, bytes: Buffer.from("{}") };
    const direct: Http["send"] = (...request) => this.world.server.respond(...request);
    const trouble = this.isTroubled && this.drawTrouble();
    return (trouble ? trouble.disturb(direct, this.world) : direct)(url, call);
  };

  private drawTrouble(): Trouble | undefined {
    let drawn = this.world.random.next();
    return Object.values(TROUBLES).find(({ probability }) => {
      drawn -= probability;
      return drawn < 0;
    });
  }
}
