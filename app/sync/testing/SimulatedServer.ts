import type { IncomingMessage } from "node:http";
import type { HttpAnswer, HttpCall } from "@/platform/http/types";
import type { OwnSet } from "../../../standin/actions/flashcards";
import { loadPair } from "../../../standin/content/load";
import { Control } from "../../../standin/control/Control";
import { SAMPLE_ACCOUNTS } from "../../../standin/control/sampleAccounts";
import { answerOf } from "../../../standin/requests/answers";
import { routeOf } from "../../../standin/routes";
import { World } from "../../../standin/world/World";
import { MATTERS } from "./matters";
import type { SimulatedTime } from "./SimulatedTime";

/** The stand-in server without a network: it answers within the turn, so that a seed repeats a run. */
export class SimulatedServer {
  readonly world: World;
  readonly account = SAMPLE_ACCOUNTS[0] as (typeof SAMPLE_ACCOUNTS)[number];
  private readonly control: Control;
  /** Editors took them away after the devices' databases were made. */
  readonly withdrawnDefinitions: number[] = [];
  /** Every state that anything ever had here: "es-en word 3: visible". */
  readonly history = new Set<string>();

  constructor(
    time: SimulatedTime,
    private readonly pairs: readonly string[],
  ) {
    this.world = new World(() => time.now);
    this.world.url = "http://server";
    this.control = new Control(this.world);
    this.control.reset("beginners");
    for (const pair of pairs) {
      const id = loadPair(pair).definitions[0]?.id ?? 0;
      this.control.edit(pair, "definition", id, true);
      this.withdrawnDefinitions.push(id);
    }
  }

  /** By editors; its average rating comes anew, too. */
  editContent(pair: string, id: number): void {
    this.control.edit(pair, "content", id);
  }

  async answer(url: string, { method, headers = {}, body }: HttpCall): Promise<HttpAnswer> {
    const request = {
      method,
      url: url.replace(this.world.url, ""),
      headers: Object.fromEntries(
        Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]),
      ),
      async *[Symbol.asyncIterator]() {
        if (body) yield Buffer.from(body);
      },
    };
    const parts = { world: this.world, control: this.control, files: undefined };
    const answer = await answerOf(async () =>
      (await routeOf(parts, request as unknown as IncomingMessage)).handle(),
    );
    for (const pair of this.pairs)
      for (const [thing, state] of this.getStates(pair)) this.history.add(`${thing}: ${state}`);
    return { status: answer.status, headers: answer.headers, bytes: answer.body };
  }

  /** What the server keeps of the learner in one language, whoever told it, by "es-en word 3". */
  getStates(pair: string): Map<string, string> {
    const rowsOf = (matter: string) => this.world.ledger(this.account.id, pair, matter).all();
    const sets = new Map((rowsOf("sets") as OwnSet[]).map((set) => [set.id, set]));
    const states = MATTERS.flatMap(({ kind, matter, read }) =>
      rowsOf(matter)
        .flatMap((row) => read(row, sets))
        .map(([id, state]): [string, string] => [`${pair} ${kind} ${id}`, `${state}`]),
    );
    const goal = this.world.accounts.get(this.account.id)?.settings.daily_goal;
    if (goal) states.push([`${pair} setting goal`, `${goal}`]);
    return new Map(states);
  }

  /** As another device of the learner does. */
  changeLanguage(pair: string): void {
    const account = this.world.accounts.get(this.account.id);
    if (account) account.primaryPair = pair;
  }
}
