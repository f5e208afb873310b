import type { HttpCall } from "@/platform/http/types";
import { linkOfPair } from "../../../standin/content/pairs";
import type { World } from "../../../standin/world/World";
import type { Diary } from "./Diary";
import type { LearnerOnServer } from "./LearnerOnServer";

/**
 * A device asks what others have answered before it tells its own answers. When another one tells the
 * server of the same word in between, the later call holds: nobody answers on two devices at once.
 */
export class AnswerWatch {
  /** As "es-en answer 1". */
  private readonly overtaken = new Set<string>();
  /** What each device was told last, by its sign-in and the address. */
  private readonly told = new Map<string, Map<string, string>>();

  constructor(
    private readonly world: World,
    private readonly learner: LearnerOnServer,
    private readonly pairs: readonly string[],
  ) {}

  /**
   * Nothing is known less well than its answers on one device say. As long as they aren't exchanged, some
   * may be there and others on the server.
   */
  findLost(
    { answers, place }: Diary,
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
    const { session, userId } = this.world.tokens.read("access", token);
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
