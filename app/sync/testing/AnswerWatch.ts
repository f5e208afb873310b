import type { HttpCall } from "@/platform/http/types";
import { linkOfPair } from "../../../standin/content/pairs";
import type { ServerState } from "../../../standin/state/ServerState";
import type { ExpectedState } from "./ExpectedState";
import type { LearnerOnServer } from "./LearnerOnServer";

/**
 * Checks that the learner's answers aren't lost. Devices fetch the answers from other devices
 * before they send their own. If another device sends answers to the same item in between, these
 * are overwritten. Such items aren't checked, because real learners don't answer on two devices at
 * the same time.
 */
export class AnswerWatch {
  /** Items that aren't checked, such as "es-en answer 1". */
  private readonly overtaken = new Set<string>();
  /** The state of all items when a device last fetched them, by session and URL. */
  private readonly told = new Map<string, Map<string, string>>();

  constructor(
    private readonly state: ServerState,
    private readonly learner: LearnerOnServer,
    private readonly pairs: readonly string[],
  ) {}

  /**
   * Finds items with fewer answers than the learner has given on one device. Before a sync, some
   * answers may only be on the device and others only on the server, so both numbers are added up.
   */
  findLost(
    { answers, place }: ExpectedState,
    pair = "",
    onDevice: ReadonlyMap<string, string> = new Map(),
  ): string[] {
    const onServer = new Map(this.pairs.flatMap((code) => [...this.learner.getStates(code)]));
    return [...answers].flatMap(([thing, count]) => {
      const countIn = (states: ReadonlyMap<string, string>) =>
        Number(states.get(thing)?.split(" ")[place] ?? 0);
      const known = countIn(onDevice) + countIn(onServer);
      const isLost = known < count && thing.startsWith(pair) && !this.overtaken.has(thing);
      return isLost ? [`${thing} counts ${known} answers of device ${place}, not ${count}`] : [];
    });
  }

  watch(url: string, { headers, body }: HttpCall): void {
    const pair = this.pairs.find((code) => url.includes(`/${linkOfPair(code)}/api/`));
    if (!pair || !url.includes("action=user-fluency")) return;
    const token = headers?.Authorization?.replace("Bearer ", "");
    const { session, userId } = this.state.tokens.read("access", token);
    if (userId !== this.learner.account.id) return;
    const device = `${session} ${url}`;
    const states = this.learner.getStates(pair);
    const { fluency, captions } = JSON.parse(String(body));
    if (!fluency.length && !captions.length) this.told.set(device, states);
    for (const { type, entity } of fluency) {
      const thing = `${pair} ${type === "word" ? "answer" : "caption"} ${entity}`;
      if (states.get(thing) !== this.told.get(device)?.get(thing)) this.overtaken.add(thing);
    }
  }
}
