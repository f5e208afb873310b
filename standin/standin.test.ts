/*
 * Checks the server mostly through two devices that are signed in to the same account, so one can
 * see what the other has sent. One server runs for the whole file, and each test starts with a
 * reset and fresh sign-ins. The server's time comes from a variable that pass moves forward and
 * nothing sets back, so tests use times relative to now().
 */
import { createStandin, type Standin } from "./createStandin";
import { Device, signed } from "./testing/Device";

let time = 1_800_000_000_000;
let standin: Standin;
let phone: Device;
let tablet: Device;

beforeAll(async () => {
  standin = await createStandin({ now: () => time });
});
beforeEach(async () => {
  standin.reset("beginners");
  // Each sign-in is a session of its own, which is how the server tells the phone's changes from
  // the tablet's.
  [phone, tablet] = [new Device(standin), new Device(standin)];
  await Promise.all([phone.signIn("ana@example.com"), tablet.signIn("ana@example.com")]);
});
afterAll(() => standin.close());

/** The server's time in seconds, as devices send it. */
const now = () => Math.floor(time / 1000);
const pass = (seconds: number) => {
  time += seconds * 1000;
};

test("access tokens expire, can be refreshed, and can't be forged", async () => {
  standin.control.expire("access");
  expect(await phone.call("get-user-data")).toMatchObject({ status: 401, error: "invalid-access" });
  await phone.refresh();
  expect(await phone.call("get-user-data")).toMatchObject({ userData: { username: "Ana" } });
  // This has no dot, so Tokens.read finds neither facts nor a seal in it and calls it forged.
  phone.tokens = { access_token: "null" };
  expect(await phone.call("get-user-data")).toMatchObject({ error: "invalid-access" });
});

test("a wrong password, a wrong signature and a rejected key cause different errors", async () => {
  expect(await phone.signIn("ana@example.com", "wrong1")).toMatchObject({
    error: "invalid_credentials",
  });
  const send = (body: object) => phone.post("/forgot-password/send/", { ...body });
  const body = signed("/forgot-password/send", {}, { email: "ana@example.com" });
  // The signature still belongs to the first address, so the digest of the changed fields doesn't
  // match it.
  expect(await send({ ...body, email: "ben@example.com" })).toMatchObject({
    error: "invalid_signature",
  });
  standin.control.rejectKey("this");
  // This body is unchanged since it was signed, but checkSignature looks at the key id before it
  // compares signatures.
  expect(await send(body)).toMatchObject({ error: "invalid_key_id" });
});

test("a multipart form without a boundary is rejected", async () => {
  const ask = async (body: string, type: string) => {
    const response = await fetch(
      `${standin.url}/spanish/api/mobile/313100/access/?action=content-zip`,
      {
        method: "POST",
        headers: { authorization: `Bearer ${phone.tokens.access_token}`, "content-type": type },
        body,
      },
    );
    return response.status;
  };
  const form = '--end\r\nContent-Disposition: form-data; name="id"\r\n\r\n1\r\n--end--\r\n';
  expect(await ask(form, "multipart/form-data; boundary=end")).toBe(200);
  expect(await ask(form, "multipart/form-data")).toBe(400);
  expect(await ask('{"id":1}', "multipart/form-data")).toBe(400);
});

const word = (definition_id: number, date_added: number, is_visible = 1) => ({
  content_id: 1,
  caption_id: null,
  definition_id,
  date_added,
  is_visible,
  added_by_user: 0,
  is_already_known: 0,
});

// Call the first now() T. Both rows come from the phone, at T and T+10, so it gets neither back.
// The tablet gets the first with date 0, which asks for everything. With T+5 it gets only the
// second, because T is earlier, and with T+20 it gets nothing.
test("a device receives what other devices have changed since its last request", async () => {
  const early = word(7, now());
  await phone.call("vocab", { date: 0, vocab: [early] });
  expect((await tablet.call("vocab", { date: 0, vocab: [] })).vocab).toEqual([early]);
  const asked = now();
  pass(10);
  const late = word(8, now());
  expect((await phone.call("vocab", { date: asked, vocab: [late] })).vocab).toEqual([]);
  pass(10);
  expect((await tablet.call("vocab", { date: asked + 5, vocab: [] })).vocab).toEqual([late]);
  expect((await tablet.call("vocab", { date: now(), vocab: [] })).vocab).toEqual([]);
});

test("a device doesn't receive its own changes, even after refreshing its tokens", async () => {
  await phone.call("vocab", { date: 0, vocab: [word(7, now())] });
  await phone.refresh();
  // The date is the very second of the change, so the row isn't too old. It is missing only
  // because the refreshed tokens keep the session that sent it.
  expect((await phone.call("vocab", { date: now(), vocab: [] })).vocab).toEqual([]);
});

test("a change that is sent twice doesn't undo a later change", async () => {
  const shown = word(7, now());
  await phone.call("vocab", { date: 0, vocab: [shown] });
  pass(10);
  const hidden = word(7, now(), 0);
  await tablet.call("vocab", { date: now(), vocab: [hidden] });
  // The phone repeats its row from T after the tablet hid the word at T+10, and the row with the
  // later date_added must win. If the repeat replaced it, the phone would count as the last sender
  // and get an empty list.
  const { vocab } = await phone.call("vocab", { date: now() - 5, vocab: [shown] });
  expect(vocab).toEqual([hidden]);
});

test.each([
  ["deleted", () => phone.call("user-delete-account")],
  ["removed by a reset", () => standin.reset("beginners")],
])("a new learner never gets the data of an account that was %s", async (_name, forget) => {
  const enter = async (device: Device, email: string) => {
    await device.post("/signup/", { email, password: "learn123", language: "es-en" });
    await device.signIn(email);
  };
  const exchange = (device: Device, ...vocab: object[]) => device.call("vocab", { date: 0, vocab });
  await enter(phone, "fay@example.com");
  await exchange(phone, word(7, now()));
  await forget();
  // Ledgers are found by user id. If the second learner were given the first one's id, date 0
  // would return any rows left there, and the phone's old token would open the new account.
  await enter(tablet, "gus@example.com");
  expect((await exchange(tablet)).vocab).toEqual([]);
  expect(await exchange(phone, word(8, now()))).toMatchObject({ status: 401 });
});

test("the sample accounts get new IDs if browsers still have data from an earlier run of the server", async () => {
  const next = await createStandin({ isOutlived: true });
  const ben = next.state.accounts.withEmail("ben@example.com")?.id ?? 0;
  await next.close();
  expect(next.accounts.map(({ id }) => id)).not.toContain(ben);
  // A ledger that doesn't exist yet is created empty, so this shows that the sample words were
  // stored under the new id.
  expect(next.state.ledger(ben, "es-en", "vocab").all()).not.toEqual([]);
});

test("a new flashcard set only gets one ID, even if it is sent again after a lost response", async () => {
  const alias = time;
  const words = [{ definition_id: 7, date_added: now() }];
  const made = { id: "new", alias, type: "add", name: "Mine", date: now(), words };
  const sent = { date: 0, "browse-date": now(), actions: [made, made] };
  // The handler runs despite this fault, so the server has stored the set although the phone gets
  // no response and has to send it again.
  standin.control.injectFault("flashcard-list", { kind: "lost" });
  await expect(phone.call("flashcard-list", sent)).rejects.toThrow();
  const [numbered, whole] = (await phone.call("flashcard-list", sent)).actions.user;
  expect(numbered).toEqual({ id: whole.id, alias });
  const known = await tablet.call("flashcard-list", { ...sent, actions: [] });
  // The set was sent four times, twice in each request, yet the tablet finds it once.
  expect(known.actions).toEqual({ official: [], user: [whole] });
  expect((await tablet.call("user-flashcards", { date: 0, actions: [] })).actions).toMatchObject([
    { id: whole.id, subscribed: true },
  ]);
});

test("points that a device sends twice are only added to the total once", async () => {
  const date = new Date(time).toISOString().slice(0, 10);
  const points = (key: string) => [{ points: 20, date, timestamp: 0, key, is_synced: 0 }];
  await phone.call("user-daily-goal", { date: 0, points: points("phone 5") });
  await phone.call("user-daily-goal", { date: 0, points: points("phone 5") });
  // The repeated "phone 5" counts once and "tablet 5" is a new key: 20 + 20 = 40, not 60.
  const { data } = await tablet.call("user-daily-goal", { date: 0, points: points("tablet 5") });
  expect(data).toMatchObject({ total_points: 40, points: 40 });
});

test.each([
  ["yesterday", 1],
  ["today", 0],
])("raising a daily goal that was reached %s doesn't end the streak", async (_day, daysAgo) => {
  const date = new Date(time - daysAgo * 86_400_000).toISOString().slice(0, 10);
  await phone.call("user-daily-goal", { date: 0, points: [{ points: 600, date, timestamp: 0 }] });
  await phone.call("set-user-settings", { daily_goal: 3000 });
  const load = async () => (await phone.call("user-daily-goal", { date: 0, points: [] })).data;
  expect(await load()).toMatchObject({ streakDaysCount: 1 });
  // Moves on by a day only if the points are from today, so that in both cases they end up one day
  // back, and the unfinished day can't end the streak.
  pass((1 - daysAgo) * 86_400);
  // Access tokens last 3600 seconds, so one from before a passed day has expired.
  await phone.refresh();
  expect(await load()).toMatchObject({ streakDaysCount: 1 });
});

test("a list of changes only contains items edited since the given date", async () => {
  const sent = { date: 0, "browse-date": 1753013448, actions: [] };
  expect((await phone.call("content-lists", sent)).actions.browse).toEqual([]);
  standin.control.edit("es-en", "content", 1);
  const { browse } = (await phone.call("content-lists", sent)).actions;
  expect(browse).toMatchObject([{ content_id: 1, action: "add" }]);
  pass(10);
  const later = { ...sent, "browse-date": now() };
  expect((await phone.call("content-lists", later)).actions.browse).toEqual([]);
});

test("an injected fault only affects the next requests with the given name", async () => {
  // The count of 2 is used up by requests named "vocab" only; the request for user data in between
  // leaves it alone.
  standin.control.injectFault("vocab", { kind: "refuse", status: 503, error: "busy" }, 2);
  const ask = () => phone.call("vocab", { date: 0, vocab: [] });
  expect(await phone.call("get-user-data")).toMatchObject({ status: 200 });
  expect([await ask(), await ask(), await ask()].map(({ status }) => status)).toEqual([
    503, 503, 200,
  ]);
  standin.control.injectFault("database", { kind: "cut" });
  const file = () =>
    fetch(`${standin.url}/databases/es-en.db`).then((response) => response.bytes());
  await expect(file()).rejects.toThrow();
  expect(Buffer.from(await file()).toString("latin1", 0, 15)).toBe("SQLite format 3");
});

test("a POST request only injects a fault if the request is valid", async () => {
  const steer = (command: string, body: object) =>
    fetch(`${standin.url}/standin/${command}`, { method: "POST", body: JSON.stringify(body) });
  const slips = await Promise.all([
    steer("inject-fault", { on: "vocab", fault: { kind: "slwo", ms: 100 } }),
    steer("inject-fault", { on: "vocab", fault: { kind: "slow" } }),
    steer("inject-fault", { on: "vocab" }),
    steer("distrub", { on: "vocab", fault: { kind: "lost" } }),
  ]);
  expect(slips.map(({ status }) => status)).toEqual([400, 400, 400, 404]);
  const ask = () => phone.call("vocab", { date: 0, vocab: [] });
  // None of the rejected commands may have left a fault behind.
  expect(await ask()).toMatchObject({ status: 200 });
  await steer("inject-fault", { on: "vocab", fault: { kind: "refuse", status: 503 } });
  expect(await ask()).toMatchObject({ status: 503 });
});
