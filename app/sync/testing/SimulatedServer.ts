import type { IncomingMessage } from "node:http";
import type { HttpAnswer, HttpCall } from "@/platform/http/types";
import { loadPair } from "../../../standin/content/load";
import { Control } from "../../../standin/control/Control";
import { SAMPLE_ACCOUNTS } from "../../../standin/control/sampleAccounts";
import { answerOf } from "../../../standin/requests/answers";
import { routeOf } from "../../../standin/routes";
import { World } from "../../../standin/world/World";
import { LearnerOnServer } from "./LearnerOnServer";
import type { SimulatedTime } from "./SimulatedTime";

/** The stand-in server without a network: it answers within the turn, so that a seed repeats a run. */
export class SimulatedServer {
  readonly world: World;
  /** Those of whom the test wants to know. */
  private readonly learners: LearnerOnServer[] = [];
  /** Who has the devices. */
  readonly learner: LearnerOnServer;
  private readonly control: Control;
  /** Editors took them away after the devices' databases were made. */
  readonly withdrawnDefinitions: number[] = [];

  constructor(
    time: SimulatedTime,
    private readonly pairs: readonly string[],
  ) {
    this.world = new World(() => time.now);
    this.world.url = "http://server";
    this.control = new Control(this.world);
    this.control.reset("beginners");
    this.learner = this.meet(0);
    for (const pair of pairs) {
      const id = loadPair(pair).definitions[0]?.id ?? 0;
      this.control.edit(pair, "definition", id, true);
      this.withdrawnDefinitions.push(id);
    }
  }

  /** One of the sample learners. */
  meet(index: number): LearnerOnServer {
    const account = SAMPLE_ACCOUNTS[index] as (typeof SAMPLE_ACCOUNTS)[number];
    const learner = new LearnerOnServer(this.world, account, this.pairs);
    this.learners.push(learner);
    return learner;
  }

  /** By editors; its average rating comes anew, too. */
  editContent(pair: string, id: number): void {
    this.control.edit(pair, "content", id);
  }

  async answer(url: string, call: HttpCall): Promise<HttpAnswer> {
    const { method, headers = {}, body } = call;
    for (const learner of this.learners) learner.answers.watch(url, call);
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
    for (const learner of this.learners) learner.noteStates();
    const date = new Date(this.world.now() * 1000).toUTCString();
    return { status: answer.status, headers: { ...answer.headers, date }, bytes: answer.body };
  }
}
