import type { Http } from "@/platform/http/types";
import { databaseFile } from "../../../standin/database/databaseFile";
import type { Launch } from "./bundleApp";
import { SeededRandom } from "./SeededRandom";
import { SimulatedDevice } from "./SimulatedDevice";
import { SimulatedLearner } from "./SimulatedLearner";
import { SimulatedServer } from "./SimulatedServer";
import { SimulatedTime } from "./SimulatedTime";

/** The language pair of devices without a signed-in learner. */
const DEFAULT_PAIR = "en-en";
const START = Date.UTC(2025, 7, 20, 9);

interface DeviceOptions {
  name?: string;
  /**
   * Sends the device's requests to the server, possibly with faults. By default, requests never
   * fail.
   */
  send?: Http["send"];
  /** Called with the app's warnings and errors. */
  tell?: (line: string) => void;
}

/** A server and one learner's devices, with simulated time. */
export class SimulatedWorld {
  /** The language pairs that the learner uses. */
  static readonly PAIRS = ["es-en", "ja-en"];
  readonly time = new SimulatedTime(START);
  readonly server: SimulatedServer;
  readonly learners: SimulatedLearner[] = [];

  constructor(
    private readonly launch: Launch,
    readonly random = new SeededRandom(1),
  ) {
    this.server = new SimulatedServer(this.time, SimulatedWorld.PAIRS, random);
  }

  /** Adds a device on which the learner has signed in. */
  async addDevice({ name = "phone", send, tell = () => {} }: DeviceOptions = {}) {
    const sendDirectly: Http["send"] = (...call) => this.server.respond(...call);
    const services = { time: this.time, random: this.random, send: send ?? sendDirectly, tell };
    const device = new SimulatedDevice(name, services);
    for (const pair of [...SimulatedWorld.PAIRS, DEFAULT_PAIR])
      await device.install(pair, await databaseFile(pair, START / 1000));
    const learner = new SimulatedLearner(device, this.server.learner.account.email, this.launch);
    this.learners.push(learner);
    await this.time.until(learner.signIn());
    return learner;
  }

  async end(): Promise<void> {
    for (const { device } of this.learners) await device.remove();
  }
}
