import type { Http } from "@/platform/http/types";
import type { Chance } from "./Chance";
import type { SimulatedServer } from "./SimulatedServer";
import type { SimulatedTime } from "./SimulatedTime";

const broken = () => new TypeError("Network request failed");

type Trouble = (send: Http["send"], time: SimulatedTime, chance: Chance) => Http["send"];

/** What happens to a call on its way. */
const TROUBLES: Trouble[] = [
  /* The request is lost. */
  () => async () => {
    throw broken();
  },
  /* The answer is lost, after the server has done its part. */
  (send) => async (url, call) => {
    await send(url, call);
    throw broken();
  },
  /* The answer comes late. */
  (send, time, chance) => async (url, call) => {
    const answer = await send(url, call);
    await time.timers.wait(chance.below(LONGEST_DELAY));
    return answer;
  },
  /* The answer comes cut short, and nobody notices on the way. */
  (send) => async (url, call) => {
    const answer = await send(url, call);
    return { ...answer, bytes: answer.bytes.subarray(0, answer.bytes.length / 2) };
  },
  /* The server refuses. */
  () => async () => ({
    status: 401,
    headers: {},
    bytes: Buffer.from(JSON.stringify({ error: "access-expired", error_description: "" })),
  }),
];

/** Milliseconds; below that after which the application gives up. */
export const LONGEST_DELAY = 50_000;
const PROBABILITY = 0.4;

export class TroubledNetwork {
  isTroubled = false;

  constructor(
    private readonly server: SimulatedServer,
    private readonly time: SimulatedTime,
    private readonly chance: Chance,
  ) {}

  readonly send: Http["send"] = (url, call) => {
    const direct: Http["send"] = (...request) => this.server.answer(...request);
    if (!this.isTroubled || !this.chance.happens(PROBABILITY)) return direct(url, call);
    return this.chance.pick(TROUBLES)(direct, this.time, this.chance)(url, call);
  };
}
