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
import type { Chance } from "./Chance";
import { DeviceLife } from "./DeviceLife";
import { heldCipher } from "./heldCipher";
import { heldFiles } from "./heldFiles";
import type { SimulatedTime } from "./SimulatedTime";

const cancelled = (signal?: AbortSignal) =>
  new Promise<never>((_resolve, reject) => {
    signal?.addEventListener("abort", () => reject(new DOMException("Cancelled", "AbortError")));
  });

/** Node slows down with each new one, and a run has dozens of launches. */
const callScope = createCallScope();

const SLOW_STATEMENTS = 0.02;
/** Milliseconds. */
const LONGEST_WAIT = 100;
/** A share of the file's length. */
const BEGIN_OF_DAMAGE = 0.7;
const DAMAGED_LENGTH = 40_000;

interface Surroundings {
  time: SimulatedTime;
  chance: Chance;
  send: Http["send"];
  tell: (line: string) => void;
}

/** What stays when the application ends: its stored values and its files. The test holds the rest. */
export class SimulatedDevice {
  /** How far the clock is off, in milliseconds. */
  clockError = 0;
  isOffline = false;
  /** Then files and some statements take their time. */
  isBusy = false;
  life = new DeviceLife();
  /** What it did, though no device may. */
  readonly faults: string[] = [];
  private readonly callDates: CallDates;
  private readonly values = new Map<string, StoredValue>();
  private readonly root = mkdtempSync(path.join(tmpdir(), "device-"));
  private readonly files: Files;
  /** With the name of its file. */
  private readonly connections = new Map<SqliteConnection, string>();
  /** Between the begin of a transaction and its end. */
  private readonly writing = new Set<SqliteConnection>();

  constructor(
    readonly name: string,
    private readonly surroundings: Surroundings,
  ) {
    this.files = heldFiles(this.root, surroundings.send);
    this.callDates = new CallDates(surroundings.time);
  }

  get isWriting(): boolean {
    return this.writing.size > 0;
  }

  now(): number {
    return this.surroundings.time.now + this.clockError;
  }

  /** For the next launch. */
  get services() {
    const { life, values } = this;
    const { time, chance, send } = this.surroundings;
    // The directory has another name in each run.
    const tell = (line: string) => this.surroundings.tell(line.replaceAll(this.root, ""));
    return {
      console: { log() {}, warn: tell, error: tell },
      cipher: heldCipher,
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
      random: { next: chance.next, uuid: () => `uuid-${chance.below(2 ** 31)}` },
      secureConfig: { get: (name: string) => settingsFor("server")[name] ?? "" },
      sqlite: { open: (file: string) => life.guard(() => this.open(file, life)) },
      timers: time.timers,
    };
  }

  /** Looks into the current language's database without the application's noticing. */
  async read(query: string): Promise<SqlRow[]> {
    const name = `_${this.values.get(STORAGE_KEYS.LANGUAGE.CURRENT_CODE)}.db`;
    const [connection] = [...this.connections].find(([, file]) => file.endsWith(name)) ?? [];
    return connection ? connection.all(query) : [];
  }

  /** Where the contents are, which came with the file. Nothing may run meanwhile. */
  damageDatabase(languageCode: string): void {
    const file = this.pathOfDatabase(languageCode);
    const bytes = readFileSync(file);
    const start = Math.floor(bytes.length * BEGIN_OF_DAMAGE);
    writeFileSync(file, bytes.fill(7, start, start + DAMAGED_LENGTH));
  }

  /** Opens the file once: the engine takes its time to start, and simulated time doesn't wait. */
  async install(languageCode: string, database: Uint8Array): Promise<void> {
    const file = this.pathOfDatabase(languageCode);
    mkdirSync(path.dirname(file), { recursive: true });
    writeFileSync(file, database);
    await (await sqlite.open(file)).close();
  }

  /** The application is over. What it wrote without a commit is gone. */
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
    const { chance, time } = this.surroundings;
    if (this.isBusy && chance.happens(probability))
      await time.timers.wait(chance.below(LONGEST_WAIT));
  }

  private async open(file: string, life: DeviceLife): Promise<SqliteConnection> {
    const connection = await sqlite.open(file);
    // A simulated end loses no memory: nothing has to wait for the disk.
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
