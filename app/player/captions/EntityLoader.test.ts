import { loadPair } from "../../../standin/content/load";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { signInBusyLearner } from "../../auth/testing/signInBusyLearner";
import type { App } from "../../auth/testing/startApp";

let standin: Standin;
let app: App;

beforeAll(async () => {
  standin = await createStandin();
  app = await signInBusyLearner(standin);
  vi.spyOn(console, "warn").mockImplementation(() => {});
});
afterAll(async () => {
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

/**
 * Imports the modules when called, after the app has been started. The item is read from the
 * database each time, so a second load sees the stored download flag and not an object left over
 * from the first.
 */
async function load(id: number, onReloaded?: () => void) {
  const { EntityLoader } = await import("./EntityLoader");
  const { ContentFetcher } = await import("@/database/content/ContentFetcher");
  const loader = new EntityLoader();
  if (onReloaded) loader.setOnContentReloadedListener(onReloaded);
  return loader.loadContentCaptions(await new ContentFetcher().fetchContentById(id));
}

/** Resets the item to its state after a sync: its captions have no times and words yet. */
async function forget(id: number): Promise<void> {
  // Words are found through the captions of the item, whose rows stay; only their times and flags
  // are reset.
  for (const statement of [
    "UPDATE QVContent SET arecaptdownl = 0 WHERE pk = ?",
    "DELETE FROM QVWord WHERE caption IN (SELECT pk FROM QVCaption WHERE content = ?)",
    "UPDATE QVCaption SET arewordsdownl = 0, starttime = NULL, stoptime = NULL WHERE content = ?",
  ])
    await app.CurrentDatabase.execute(statement, [id]);
}

test("captions are read from the device after the first download", async () => {
  const { CurrentDatabase } = app;
  await forget(1);
  const all = await load(1);
  const starts = all.map(({ startTime }) => startTime ?? 0);
  expect(starts).toEqual([...starts].sort((a, b) => a - b));
  expect(all.every(({ words }) => words?.length)).toBe(true);

  // From here on, a request for captions would be refused, so the next load can only succeed from
  // the device.
  standin.control.injectFault("get-captions-by-ids", { kind: "refuse", status: 500 }, 1);
  // Makes the section end where the last caption but one stops: the duration is that stop time
  // minus the start of the section. The last caption must then be missing from the result.
  await CurrentDatabase.execute("UPDATE QVContent SET durationsec = ? - startsec WHERE pk = 1", [
    all.at(-2)?.stopTime ?? 0,
  ]);
  expect((await load(1)).map(({ id }) => id)).toEqual(all.slice(0, -1).map(({ id }) => id));
  // The fault wasn't used up, because nothing was requested, and would otherwise hit a later test.
  standin.control.faults.clear();
});

test("an item is downloaded again if none of its captions are on the device", async () => {
  await forget(102);
  await app.CurrentDatabase.execute("DELETE FROM QVCaption WHERE content = 102");
  const onReloaded = vi.fn();
  expect((await load(102, onReloaded)).length).toBeGreaterThan(3);
  // The listener is only called after the whole item was requested, so this shows which way the
  // captions came.
  expect(onReloaded).toHaveBeenCalledTimes(1);
});

test("an item without captions is only requested once", async () => {
  const content = loadPair("es-en").contents.find(({ id }) => id === 103);
  if (!content) throw new Error("No such content");
  const { captions } = content;
  await forget(103);
  await app.CurrentDatabase.execute("DELETE FROM QVCaption WHERE content = 103");
  // Changes the content that the server delivers, so the item has no captions there either.
  content.captions = [];
  expect(await load(103)).toEqual([]);
  // The server has captions again, but the item is already marked as downloaded, so the second
  // load doesn't ask for them.
  content.captions = captions;
  expect(await load(103)).toEqual([]);
});

test("captions that failed to load are requested again", async () => {
  await forget(3);
  standin.control.injectFault("get-captions-by-ids", { kind: "refuse", status: 500 });
  await expect(load(3)).rejects.toBeDefined();
  // The failed request came before the flag was stored, so the item still counts as not
  // downloaded.
  expect((await load(3)).length).toBeGreaterThan(3);
});

test("valid captions are loaded even if others are invalid", async () => {
  const { fakeHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/fetchTransport");
  await forget(2);
  const whole = await load(2);
  await forget(2);
  // Passes requests on to the real transport and changes only the body of the response, which must
  // be JSON with a list of captions.
  fakeHttp(async (...call) => {
    const response = await send(...call);
    const { captions, ...rest } = JSON.parse(new TextDecoder().decode(response.bytes));
    const [first, ...others] = captions;
    // Adds a caption that is null, a null among the words of the first caption, and a caption with
    // an unusable ID. The valid ones remain, so the result must equal that of the undisturbed
    // load.
    const broken = [null, { ...first, words: [null, ...first.words] }, ...others, { id: "?" }];
    return { ...response, bytes: Buffer.from(JSON.stringify({ ...rest, captions: broken })) };
  });
  expect(await load(2)).toEqual(whole);
  fakeHttp();
});
