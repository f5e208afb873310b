import type { IncomingMessage } from "node:http";
import type { HttpCall, HttpResponse } from "@/platform/http/types";
import { loadPair } from "../../../standin/content/load";
import { Control } from "../../../standin/control/Control";
import { SAMPLE_ACCOUNTS } from "../../../standin/control/sampleAccounts";
import { responseOf } from "../../../standin/requests/responses";
import { routeOf } from "../../../standin/routes";
import { ServerState } from "../../../standin/state/ServerState";
import { LearnerOnServer } from "./LearnerOnServer";
import type { SeededRandom } from "./SeededRandom";
import type { SimulatedTime } from "./SimulatedTime";

/**
 * The local server without a network. It responds without real delays, so that runs with the same
 * seed are identical.
 */
export class SimulatedServer {
  readonly state: ServerState;
  /** The learners whose data is checked. */
  private readonly learners: LearnerOnServer[] = [];
  /** The learner who owns the devices. */
  readonly learner: LearnerOnServer;
  private readonly control: Control;
  /** IDs of definitions that the server has deleted, but that new devices still have. */
  readonly withdrawnDefinitions: number[] = [];

  constructor(
    time: SimulatedTime,
    private readonly pairs: readonly string[],
    random: SeededRandom,
  ) {
    this.state = new ServerState(() => time.now);
    this.state.randomBytes = random.bytes;
    this.state.url = "http://server";
    this.control = new Control(this.state);
    this.control.reset("beginners");
    this.learner = this.meet(0);
    for (const pair of pairs) {
      const id = loadPair(pair).definitions[0]?.id ?? 0;
      this.control.edit(pair, "definition", id, true);
      this.withdrawnDefinitions.push(id);
    }
  }

  /** Returns a sample learner, whose data is checked from now on. */
  meet(index: number): LearnerOnServer {
    const account = SAMPLE_ACCOUNTS[index] as (typeof SAMPLE_ACCOUNTS)[number];
    const learner = new LearnerOnServer(this.state, account, this.pairs);
    this.learners.push(learner);
    return learner;
  }

  /** Changes an item in the catalog. Devices then also receive its average rating again. */
  editContent(pair: string, id: number): void {
    this.control.edit(pair, "content", id);
  }

  async respond(url: string, call: HttpCall): Promise<HttpResponse> {
    const { method, headers = {}, body } = call;
    for (const learner of this.learners) learner.answers.watch(url, call);
    const request = {
      method,
      url: url.replace(this.state.url, ""),
      headers: Object.fromEntries(
        Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]),
      ),
      async *[Symbol.asyncIterator]() {
        if (body) yield Buffer.from(body);
      },
    };
    const parts = { state: this.state, control: this.control, files: undefined };
    const response = await responseOf(async () =>
      (await routeOf(parts, request as unknown as IncomingMessage)).handle(),
    );
    for (const learner of this.learners) learner.noteStates();
    const date = new Date(this.state.now() * 1000).toUTCString();
    return {
      status: response.status,
      headers: { ...response.headers, date },
      bytes: response.body,
    };
  }
}
