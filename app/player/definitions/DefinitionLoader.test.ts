import { setTimeout as wait } from "node:timers/promises";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { signInBusyLearner } from "../../auth/testing/signInBusyLearner";
import type { App } from "../../auth/testing/startApp";

let standin: Standin;
let app: App;

beforeAll(async () => {
  standin = await createStandin();
  app = await signInBusyLearner(standin);
});
afterAll(async () => {
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

function setLanguage(code: string): void {
  const { LanguageFactory } = app;
  LanguageFactory.setCurrent(LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault());
}

async function readDefinitions(count: number) {
  const { SQLQuizPlayableDefinitions } = await import("@/database/definitions/definitionQueries");
  const ids = await app.CurrentDatabase.getColumn<number>(
    `SELECT d.pk FROM QVDefinition d WHERE use_examples AND has_examples LIMIT ${count}`,
  );
  const query = new SQLQuizPlayableDefinitions(ids).toSqlString();
  return app.CurrentDatabase.getList(query);
}

test("definitions with examples on the device come first", async () => {
  const { DefinitionLoader } = await import("./DefinitionLoader");
  const definitions = await readDefinitions(3);
  const [a, b, c] = definitions.map(({ id }) => id);
  await new DefinitionLoader().loadDefinitions(definitions as never);
  await app.CurrentDatabase.execute("DELETE FROM QVExample WHERE definition <> ?", [b ?? 0]);
  const loaded = await new DefinitionLoader().loadDefinitions(definitions as never);
  expect(loaded.map(({ id }) => id)).toEqual([b, a, c]);
  expect(loaded.every(({ examples }) => examples?.length)).toBe(true);
});

test("the examples and captions of a definition are only downloaded once", async () => {
  const { DefinitionLoader } = await import("./DefinitionLoader");
  const [definition] = await readDefinitions(1);
  await app.CurrentDatabase.execute("DELETE FROM QVExample");
  const load = () => new DefinitionLoader().loadDefinition({ ...definition } as never, true);
  const first = await load();
  expect(first.examples?.[0]?.words?.length).toBeGreaterThan(0);
  expect(first.captions?.[0]?.words?.length).toBeGreaterThan(0);
  standin.control.injectFault("*", { kind: "refuse", status: 500 }, 9);
  expect(await load()).toEqual(first);
  standin.control.faults.clear();
});

test.each([
  ["preview captions", "QVDefinitionPreviewCaption"],
  ["words", "QVWord"],
])("a definition loads even if the disk is too full to store its %s", async (_data, table) => {
  const { DefinitionLoader } = await import("./DefinitionLoader");
  const [definition] = await readDefinitions(1);
  const load = () => new DefinitionLoader().loadDefinition({ ...definition } as never, true);
  const { examples } = await load();
  await app.CurrentDatabase.execute("DELETE FROM QVDefinitionPreviewCaption");
  await app.CurrentDatabase.execute(
    `CREATE TRIGGER fill BEFORE INSERT ON ${table} BEGIN SELECT RAISE(ROLLBACK, 'disk is full'); END`,
  );
  await expect(load()).resolves.toMatchObject({ examples });
  await app.CurrentDatabase.execute("DROP TRIGGER fill");
});

test.each<[data: string, table: string, store: (id: number) => Promise<unknown>]>([
  [
    "examples",
    "QVExample",
    async (id) => {
      const { DefinitionLoader } = await import("./DefinitionLoader");
      await new DefinitionLoader().loadDefinitions([{ id } as never]);
    },
  ],
  [
    "preview captions",
    "QVDefinitionPreviewCaption",
    async (id) => {
      const { DefinitionPreviewCaptionsLoader } = await import("./DefinitionPreviewCaptionsLoader");
      await new DefinitionPreviewCaptionsLoader().load(id);
    },
  ],
  [
    "recommendations",
    "QVRecombee",
    async () => {
      const { RecombeeDownloader } = await import("@/sync/recommendations/RecombeeDownloader");
      const downloader = new RecombeeDownloader(7, app.LanguageFactory.getCurrent(), "", "");
      await downloader.saveToDatabase([{ id: "es-video-1" }]);
    },
  ],
  [
    "search tables",
    "TMP_VIRTUAL_ENTITIES",
    async () => {
      const { SearchManager } = await import("@/catalogue/search/SearchManager");
      await new SearchManager().prepare();
    },
  ],
])(
  "a new word in the vocabulary isn't lost if the disk fills up while %s are being stored",
  async (_, table, store) => {
    const { VocabAppender } = await import("../lookup/VocabAppender");
    const { CurrentDatabase } = app;
    const id = (await readDefinitions(1))[0]?.id ?? 0;
    for (const name of ["QVExample", "QVDefinitionPreviewCaption", "QVVocab"])
      await CurrentDatabase.execute(`DELETE FROM ${name}`);
    let begin = () => {};
    const adding = new Promise<void>((resolve) => {
      begin = resolve;
    }).then(() => new VocabAppender(id).add(1));

    const database = await CurrentDatabase.get();
    const execute = database.execute.bind(database);
    for (const method of ["execute", "executeMany"] as const) {
      const write = database[method].bind(database);
      vi.spyOn(database, method).mockImplementation(async (text: string, values: unknown) => {
        if (!text.includes(`INTO ${table} `)) return write(text, values as never);
        begin();
        await Promise.race([adding, wait(100)]);
        // On a full disk, SQLite rolls back the whole transaction.
        await execute("ROLLBACK");
        throw new Error("database or disk is full");
      });
    }
    await store(id).catch(() => {});
    await adding;
    vi.restoreAllMocks();
    expect(await CurrentDatabase.getColumn("SELECT definition FROM QVVocab")).toEqual([id]);
  },
);

test("captions that load during another database transaction keep their words", async () => {
  const { CaptionsLoader } = await import("../captions/CaptionsLoader");
  const { inTransaction } = await import("@/sync/inTransaction");
  const { CurrentDatabase } = app;
  const id = (await CurrentDatabase.getValue<number>("SELECT min(pk) FROM QVCaption")) ?? 0;
  let begin = () => {};
  // Starts during the transaction, but not inside it, because nested transactions are rejected.
  const loading = new Promise<void>((resolve) => {
    begin = resolve;
  }).then(() => new CaptionsLoader().loadCaptions([id]));
  await inTransaction(async () => {
    begin();
    await Promise.race([loading, wait(300)]);
    await CurrentDatabase.execute("DELETE FROM QVWord WHERE caption = ?", [id]);
  });
  await loading;
  const count = "SELECT count(*) FROM QVWord WHERE caption = ?";
  expect(await CurrentDatabase.getValue(count, [id])).toBeGreaterThan(0);
});

test("a response is only stored if the language hasn't changed since the request", async () => {
  const { CaptionsLoader } = await import("../captions/CaptionsLoader");
  const { DefinitionLoader } = await import("./DefinitionLoader");
  const { DefinitionPreviewCaptionsLoader } = await import("./DefinitionPreviewCaptionsLoader");
  const { fakeHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/fetchTransport");
  const { CurrentDatabase, DatabaseDownloader, DatabaseFactory } = app;
  const TABLES = ["QVExample", "QVDefinitionPreviewCaption", "QVWord"] as const;
  const countRows = () =>
    Promise.all(
      TABLES.map((table) => CurrentDatabase.getValue<number>(`SELECT count(*) FROM ${table}`)),
    );
  const [definition] = await readDefinitions(1);
  const id = definition?.id ?? 0;
  const captions = await CurrentDatabase.getColumn<number>("SELECT max(pk) FROM QVCaption");
  await DatabaseDownloader.getInstance().download("fr-en");
  setLanguage("fr-en");
  const before = await countRows();
  standin.control.faults.clear();
  const whenAnswered = (work: () => unknown) =>
    fakeHttp(async (...call) => {
      const response = await send(...call);
      await work();
      return response;
    });
  const loads = {
    QVExample: () => new DefinitionLoader().loadDefinitions([{ id } as never]),
    QVDefinitionPreviewCaption: () => new DefinitionPreviewCaptionsLoader().load(id),
    QVWord: () => new CaptionsLoader().loadCaptions(captions),
  };
  for (const table of TABLES) {
    setLanguage("es-en");
    await CurrentDatabase.execute(`DELETE FROM ${table}`);
    whenAnswered(() => setLanguage("fr-en"));
    await expect(loads[table]()).rejects.toThrow("The database is another one by now");
    expect(await countRows()).toEqual(before);
    setLanguage("es-en");
    whenAnswered(() => DatabaseFactory.forceCloseDatabase());
    await loads[table]();
    expect(await CurrentDatabase.getValue(`SELECT count(*) FROM ${table}`)).toBeGreaterThan(0);
  }
  fakeHttp();
});
