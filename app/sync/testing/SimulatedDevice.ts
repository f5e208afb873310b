import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { createCallScope } from "@/platform/callScope/index.node";
import type { Files } from "@/platform/files/types";
import type { Http, HttpCall } from "@/platform/http/types";
import type { StoredValue } from "@/platform/keyValue/types";
import { sqlite } from "@/platform/sqlite/index.node";
import type { SqliteConnection, SqlRow } from "@/platform/sqlite/types";
import { taskQueue } from "@/platform/taskQueue";
import { settingsFor } from "../../../standin/settings";
import { CallDates } from "./CallDates";
import { DeviceLife } from "./DeviceLife";
import { immediateCipher } from "./immediateCipher";
import { immediateFiles } from "./immediateFiles";
import type { SeededRandom } from "./SeededRandom";
import type { SimulatedTime } from "./SimulatedTime";

const cancelled = (signal?: AbortSignal) =>
  new Promise<never>((_resolve, reject) => {
    signal?.addEventListener("abort", () => reject(new DOMException("Cancelled", "AbortError")));
  });

/** Shared by all launches: each call scope makes Node slower, and a run has dozens of launches. */
const callScope = createCallScope();

const SLOW_STATEMENTS = 0.02;
/** In milliseconds. The longest delay of `files.exists` and SQL statements on a busy device. */
const LONGEST_WAIT = 100;
/** Where `damageDatabase` starts to overwrite the file, as a fraction of its length. */
const BEGIN_OF_DAMAGE = 0.7;
const DAMAGED_LENGTH = 40_000;

interface Surroundings {
  time: SimulatedTime;
  random: SeededRandom;
  send: Http["send"];
  tell: (line: string) => void;
}

/** A device. Its files and stored values are kept when the app ends. Its services are fakes. */
export class SimulatedDevice {
  /** How far the clock is ahead, in milliseconds. */
  clockError = 0;
  isOffline = false;
  /** If true, `files.exists` and some SQL statements are slow. */
  isBusy = false;
  life = new DeviceLife();
  /** Descriptions of what this device did wrong. */
  readonly faults: string[] = [];
  private readonly callDates: CallDates;
  private readonly values = new Map<string, StoredValue>();
  private readonly root = mkdtempSync(path.join(tmpdir(), "device-"));
  private readonly files: Files;
  /** The open connections, with the path of their database file. */
  private readonly connections = new Map<SqliteConnection, string>();
  /** Connections with an open transaction. */
  private readonly writing = new Set<SqliteConnection>();

  constructor(
    readonly name: string,
    private readonly surroundings: Surroundings,
  ) {
    this.files = immediateFiles(this.root, surroundings.send);
    this.callDates = new CallDates(surroundings.time);
  }

  get isWriting(): boolean {
    return this.writing.size > 0;
  }

  now(): number {
    return this.surroundings.time.now + this.clockError;
  }

  /** The device's services, for one launch of the app. */
  get services() {
    const { life, values } = this;
    const { time, random, send } = this.surroundings;
    // The directory has a different name in each run, so it is left out of messages.
    const tell = (line: string) => this.surroundings.tell(line.replaceAll(this.root, ""));
    return {
      console: { log() {}, warn: tell, error: tell },
      cipher: immediateCipher,
      createCallScope: () => callScope,
      clock: { now: () => this.now() },
      files: {
        ...this.files,
        exists: async (file: string) => {
          await this.dawdle(1);
          return this.files.exists(file);
        },
      },
      http: {
        send: (url: string, call: HttpCall) =>
          life.guard(() => {
            const fault = this.callDates.check(url, call);
            if (fault) this.faults.push(`${this.name}: ${fault}`);
            if (this.isOffline) throw new TypeError("Network request failed");
            return Promise.race([send(url, call), cancelled(call.signal)]);
          }),
      },
      keyValueStore: {
        get: (key: string) => values.get(key),
        set: (key: string, value: StoredValue) => void (life.isOver || values.set(key, value)),
        remove: (key: string) => void (life.isOver || values.delete(key)),
        keys: () => [...values.keys()],
      },
      network: {
        isConnected: async () => !this.isOffline,
        ipAddress: async () => "",
        watch: () => () => {},
      },
      random: { next: random.next, uuid: () => `uuid-${random.below(2 ** 31)}` },
      secureConfig: { get: (name: string) => settingsFor("server")[name] ?? "" },
      sqlite: { open: (file: string) => life.guard(() => this.open(file, life)) },
      timers: time.timers,
    };
  }

  /** Reads the current language's database directly, without the app. */
  async read(query: string): Promise<SqlRow[]> {
    const name = `_${this.values.get(STORAGE_KEYS.LANGUAGE.CURRENT_CODE)}.db`;
    const [connection] = [...this.connections].find(([, file]) => file.endsWith(name)) ?? [];
    return connection ? connection.all(query) : [];
  }

  /** Damages the part of the database that contains the catalog. The app must not be running. */
  damageDatabase(languageCode: string): void {
    const file = this.pathOfDatabase(languageCode);
    const bytes = readFileSync(file);
    const start = Math.floor(bytes.length * BEGIN_OF_DAMAGE);
    writeFileSync(file, bytes.fill(7, start, start + DAMAGED_LENGTH));
  }

  /**
   * Writes a database file and opens it once. SQLite takes some real time to start, which simulated
   * time can't wait for.
   */
  async install(languageCode: string, database: Uint8Array): Promise<void> {
    const file = this.pathOfDatabase(languageCode);
    mkdirSync(path.dirname(file), { recursive: true });
    writeFileSync(file, database);
    await (await sqlite.open(file)).close();
  }

  /** Ends the app. Transactions that weren't committed are lost. */
  async end(): Promise<void> {
    this.life.end();
    for (const connection of this.connections.keys()) await connection.close();
    this.connections.clear();
    this.writing.clear();
    this.life = new DeviceLife();
  }

  async remove(): Promise<void> {
    await this.end();
    rmSync(this.root, { recursive: true });
  }

  private pathOfDatabase(languageCode: string): string {
    return path.join(this.root, `files/databases/Qolvera_${languageCode}.db`);
  }

  private async dawdle(probability: number): Promise<void> {
    const { random, time } = this.surroundings;
    if (this.isBusy && random.happens(probability))
      await time.timers.wait(random.below(LONGEST_WAIT));
  }

  private async open(file: string, life: DeviceLife): Promise<SqliteConnection> {
    const connection = await sqlite.open(file);
    // Only the simulated app is killed, not this process, so SQLite needn't wait for the disk.
    await connection.run("PRAGMA locking_mode = EXCLUSIVE");
    await connection.run("PRAGMA journal_mode = MEMORY");
    this.connections.set(connection, file);
    const inTurn = taskQueue();
    const take = <Result>(statement: () => Promise<Result>) =>
      inTurn(async () => {
        await this.dawdle(SLOW_STATEMENTS);
        return life.guardStatement(statement);
      });
    return {
      run: (...call) =>
        take(() => {
          if (call[0].startsWith("BEGIN")) this.writing.add(connection);
          if (/^(COMMIT|ROLLBACK);/.test(call[0])) this.writing.delete(connection);
          return connection.run(...call);
        }),
      all: (...call) => take(() => connection.all(...call)),
      runMany: (...call) => take(() => connection.runMany(...call)),
      close: () =>
        take(() => {
          this.connections.delete(connection);
          this.writing.delete(connection);
          return connection.close();
        }),
    };
  }
}
