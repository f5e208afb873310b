import type { Http } from "@/platform/http/types";
import type { SimulatedWorld } from "./SimulatedWorld";

const broken = () => new TypeError("Network request failed");

type Trouble = (send: Http["send"], world: SimulatedWorld) => Http["send"];

/** Milliseconds; below that after which the application gives up. */
export const LONGEST_DELAY = 50_000;

const TROUBLES: Record<string, Trouble> = {
  "the request is lost": () => async () => {
    throw broken();
  },

  "the answer is lost": (send) => async (url, call) => {
    await send(url, call);
    throw broken();
  },

  "the answer comes late":
    (send, { time, chance }) =>
    async (url, call) => {
      const answer = await send(url, call);
      await time.timers.wait(chance.below(LONGEST_DELAY));
      return answer;
    },

  "the answer comes cut short": (send) => async (url, call) => {
    const answer = await send(url, call);
    return { ...answer, bytes: answer.bytes.subarray(0, answer.bytes.length / 2) };
  },

  /* But never to renew a token: that ends the sign-in, and rightly so. */
  "the server refuses": (send) => async (url, call) =>
    url.includes("/access/")
      ? {
          status: 401,
          headers: {},
          bytes: Buffer.from(JSON.stringify({ error: "access-expired", error_description: "" })),
        }
      : send(url, call),
};

const PROBABILITY = 0.4;

/** Between the learner's devices and the server much can go wrong. */
export class TroubledNetwork {
  isTroubled = false;

  constructor(private readonly world: SimulatedWorld) {}

  readonly send: Http["send"] = (url, call) => {
    const { chance, server } = this.world;
    const direct: Http["send"] = (...request) => server.answer(...request);
    if (!this.isTroubled || !chance.happens(PROBABILITY)) return direct(url, call);
    return chance.pick(Object.values(TROUBLES))(direct, this.world)(url, call);
  };
}
