/*
 * Runs the bundled app against a simulated server and clock, and checks that the learner's data
 * survives changes on two devices, lost responses, null values and wrong clocks. The `send`
 * function of the simulated device records each request and can delay, drop or replace the
 * response, controlled by the variables below. `tellFromOtherDevice` plays the second device, and
 * `exchange` syncs one unit of the first. The tests share one world and one learner, and some
 * build on data from earlier ones, so their order matters.
 */
import { SyncUnit } from "./SyncUnit";
import { bundleApp } from "./testing/bundleApp";
import { fieldsOf } from "./testing/fieldsOf";
import type { SimulatedLearner } from "./testing/SimulatedLearner";
import { SimulatedWorld } from "./testing/SimulatedWorld";
import { withBadEntries } from "./testing/withBadEntries";

let world: SimulatedWorld;
let learner: SimulatedLearner;
/**
 * While this is true, the server still handles requests, but the app sees a network error. A test
 * that sets it must also set it back, because `beforeEach` doesn't.
 */
let isResponseLost = false;
/** Replaces the data in the server's response. */
let replacedData: object | undefined;
/**
 * Runs when the server has already answered, but before the app receives the response. This is the
 * moment at which a change on the device can collide with a sync.
 */
let whileServerResponds: (() => Promise<void>) | undefined;
/**
 * Only contains requests of the simulated device. Those from `tellFromOtherDevice` go straight to
 * the server and aren't recorded.
 */
let requests: { action: string | null; body: object }[] = [];

beforeAll(async () => {
  world = new SimulatedWorld(await bundleApp());
  learner = await world.addDevice({
    async send(url, call) {
      const { platform: _, ...body } = fieldsOf(call);
      requests.push({ action: new URL(url).searchParams.get("action"), body });
      // The server responds first, so its state has already changed by the time the response is
      // delayed, lost or replaced.
      const response = await world.server.respond(url, call);
      await whileServerResponds?.();
      // React Native's `fetch` rejects with the same error if the connection fails, so the app
      // can't tell that the server has handled the request.
      if (isResponseLost) throw new TypeError("Network request failed");
      if (replacedData)
        return { ...response, bytes: Buffer.from(JSON.stringify({ data: replacedData })) };
      // Responses from `/access/` pass through `withBadEntries`, so the expectations in this file
      // must hold with such entries too. Replaced data skips this step.
      return url.includes("/access/") ? withBadEntries(response, world.random) : response;
    },
  });
});
// Database rows, server state and the variables above carry over to the next test. Only the
// recorded requests start empty.
beforeEach(() => {
  requests = [];
});
afterAll(() => world.end());

/** Sends a request from the learner's other device, without running the app there. */
async function tellFromOtherDevice(action: string, body: object): Promise<void> {
  // Issues a token for the same account directly, so the server accepts the request as the
  // learner's without a login.
  const token = world.server.state.tokens.issue("access", world.server.learner.account.id);
  await world.server.respond(`http://server/spanish/api/mobile/313100/access/?action=${action}`, {
    method: "POST",
    headers: { authorization: `Bearer ${token}` },
    body: JSON.stringify(body),
  });
}

/**
 * Syncs a unit. Returns the date that its next request must contain, except for `PLAYLISTS`: the
 * start of this sync, minus the 5-minute margin of `changedSince`.
 */
async function exchange(unit: SyncUnit): Promise<number> {
  // Lets a minute pass first, so that consecutive syncs have different start times and a test can
  // tell their dates apart.
  await world.time.pass(60_000);
  const start = Math.floor(world.time.now / 1000);
  await world.time.until(learner.app.SynchronizeManager.getInstance().syncUnit(unit));
  // A sync that starts at 1755680060, for example, returns 1755679760, which is 300 seconds
  // earlier.
  return start - 5 * 60;
}

const WORD = {
  content_id: 12,
  caption_id: null,
  definition_id: 3,
  date_added: 1755680000,
  is_visible: 1,
  added_by_user: 0,
  is_already_known: 1,
};
const ANSWER = {
  entity: 3,
  type: "word",
  l1_correct_quiz: 0,
  l1_incorrect_quiz: 0,
  l2_correct_quiz: 2,
  l2_incorrect_quiz: 1,
  EF: 2.5,
  interval: 4,
  iteration: 2,
  due: 1755780000,
  last_answer: 1755680000,
};
/**
 * In the table `QVContentStatus`, `content_id` becomes `pk`, `watch_status` becomes `is_watched`
 * and `progress_count` becomes `watch_count`.
 */
const STATUS = { content_id: 12, lesson_watch_status: 0, progress_count: 2, watch_status: 1 };
const FAVORITE = { type: "favorite", id: 12, entity_type: 1, flag: 1, date: 1755680000 };
/** A removal from the recently used items, one second before the item became a favorite. */
const REMOVED = { ...FAVORITE, type: "now-learning", flag: 0, date: 1755679999 };
/**
 * A later test changes this set. It then replaces "new" with the set's real id and leaves out the
 * alias.
 */
const SET = { id: "new", alias: 1755680000000, type: "add", name: "Mine", date: 1755680000 };
/** Today's date in the learner's time zone, such as "2025-08-20". */
const TODAY = new Date(1755680000_000).toLocaleDateString("sv");
const PLAYLIST = { uuid: "A", created_at: 1755680000, title: "Evening" };
/**
 * Refers to the playlist by its `uuid`, so the playlist and its item can be sent in the same
 * request.
 */
const ITEM = { playlist_uuid: "A", entity_type: "content", added_at: 1755680000, entity_id: 12 };

const NOTHING_SENT = { changed: [], deleted: [] };

// Each row contains a unit, the request from the other device, a query with the rows it must
// return, and the part of the next request that shows that nothing is sent back. `as const` keeps
// `told` a pair, so that its action and body have separate types.
test.each([
  [
    "words",
    {
      unit: SyncUnit.VOCAB,
      told: ["vocab", { date: 0, vocab: [WORD] }],
      rows: "SELECT definition, content, isalreadyknown FROM QVVocab",
      expected: [{ definition: 3, content: 12, isalreadyknown: 1 }],
      next: { vocab: [] },
    },
  ],
  [
    "quiz answers and known sentences",
    {
      unit: SyncUnit.FLUENCY,
      told: [
        "user-fluency",
        { date: 0, fluency: [ANSWER], captions: [{ id: 5, last_updated: 1 }] },
      ],
      rows: "SELECT definition, caption, alreadyknown, l2_corr_quiz, ef FROM QVFluency ORDER BY pk",
      expected: [
        { definition: 3, caption: null, alreadyknown: 0, l2_corr_quiz: 2, ef: 2.5 },
        { definition: null, caption: 5, alreadyknown: 1, l2_corr_quiz: 0, ef: 2.5 },
      ],
      next: { fluency: [], captions: [] },
    },
  ],
  [
    "watched videos",
    {
      unit: SyncUnit.CONTENT_STATUS,
      told: ["content-status", { date: 0, actions: [STATUS] }],
      rows: "SELECT pk, is_watched, watch_count FROM QVContentStatus",
      expected: [{ pk: 12, is_watched: 1, watch_count: 2 }],
      next: { actions: [] },
    },
  ],
  [
    "favorites and recently used items",
    {
      unit: SyncUnit.LIST_CONTENT,
      told: [
        "content-lists",
        {
          date: 0,
          "browse-date": 1755680000,
          actions: [
            REMOVED,
            FAVORITE,
            { ...FAVORITE, id: 13 },
            { ...REMOVED, id: 13, date: 1755680001 },
            // Removed from both lists.
            { ...REMOVED, id: 14 },
            { ...FAVORITE, id: 14, flag: 0 },
          ],
        },
      ],
      rows: "SELECT pk, isfavorite, adddate > 0 AS isrecent FROM QVLearning",
      expected: [
        { pk: 12, isfavorite: 1, isrecent: 1 },
        { pk: 13, isfavorite: 1, isrecent: 0 },
      ],
      next: { actions: [] },
    },
  ],
  [
    "flashcard sets",
    {
      unit: SyncUnit.LIST_FLASHCARDS,
      told: [
        "flashcard-list",
        {
          date: 0,
          "browse-date": 1755680000,
          actions: [{ ...SET, words: [{ definition_id: 3, date_added: 1755680000 }] }],
        },
      ],
      rows: `SELECT name, definition FROM QVFlashcard f JOIN QVFlashcardWord w ON flashcard = f.pk
      WHERE is_official = 0`,
      expected: [{ name: "Mine", definition: 3 }],
      next: { actions: [] },
    },
  ],
  [
    "playlists",
    {
      unit: SyncUnit.PLAYLISTS,
      told: [
        "user-playlist",
        {
          date: 0,
          playlists: { changed: [PLAYLIST], deleted: [] },
          items: { added: [ITEM], removed: [] },
        },
      ],
      rows: `SELECT title, items_count, entity FROM QVPlaylist p
      JOIN QVPlaylistItem i ON i.playlist = p.pk`,
      expected: [{ title: "Evening", items_count: 1, entity: 12 }],
      next: { date: 0, playlists: NOTHING_SENT, items: { added: [], removed: [] } },
    },
  ],
  [
    "points",
    {
      unit: SyncUnit.DAILY_GOAL,
      told: [
        "user-daily-goal",
        { date: 0, points: [{ points: 40, date: TODAY, timestamp: 1, is_synced: 0 }] },
      ],
      rows: "SELECT points, datestring, is_synced FROM QVGamePoints",
      expected: [{ points: 40, datestring: TODAY, is_synced: 1 }],
      next: { points: [] },
    },
  ],
] as const)("%s from another device are saved and not sent back", async (_what, row) => {
  // Syncs once before the other device sends anything, so that its data arrives as a later change
  // and not with the unit's first sync.
  await exchange(row.unit);
  await tellFromOtherDevice(row.told[0], row.told[1]);
  const date = await exchange(row.unit);
  expect(await learner.app.CurrentDatabase.getList(row.rows)).toEqual(row.expected);
  // Drops the requests of the first two syncs, because the expectation below is about the third
  // alone.
  requests = [];
  await exchange(row.unit);
  // `toMatchObject` compares the length of arrays, so the sync must send exactly one request.
  // `row.next` comes after `date`, so the 0 in the playlists row replaces the calculated date. The
  // empty lists prove that received data wasn't recorded as a change of this device.
  expect(requests).toMatchObject([{ action: row.told[0], body: { date, ...row.next } }]);
});

describe("a flashcard set created on another device", () => {
  // The join with `QVUserFlashcard` leaves out sets that aren't among the learner's own.
  // `words_count` is a stored number, so comparing it with the joined words shows whether it was
  // kept up to date. The sorted `group_concat` makes the result independent of the order of the
  // rows.
  const SETS = `SELECT f.pk AS id, words_count AS count, group_concat(definition ORDER BY definition)
      AS words FROM QVFlashcard f JOIN QVUserFlashcard u ON u.pk = f.pk
    JOIN QVFlashcardWord w ON w.flashcard = f.pk WHERE f.name = 'Mine' GROUP BY f.pk`;
  const readSets = () => learner.app.CurrentDatabase.getList<{ id: number; words: string }>(SETS);

  test("appears among the learner's own sets after the next regular sync", async () => {
    const { SynchronizeManager, SyncSpot } = learner.app;
    // The set is on the server since the "flashcard sets" test, which only synced
    // `LIST_FLASHCARDS`. `FOREGROUND` also runs `USER_FLASHCARD`, which the set needs to appear
    // here.
    await world.time.until(SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND));
    expect(await readSets()).toMatchObject([{ words: "3" }]);
  });

  test("has the words that were added on either device", async () => {
    // If there is no such set, the id falls back to 0, and the expectations below fail instead of
    // the destructuring.
    const [{ id } = { id: 0 }] = await readSets();
    const words = [3, 4].map((definition_id) => ({ definition_id, date_added: 1755680000 }));
    // Starting from word 3, the other device stores 3 and 4, while this device adds 5 and removes
    // 3. Merged, this leaves 4 and 5.
    const change = { ...SET, id, alias: undefined, date: 1755680001, words };
    await tellFromOtherDevice("flashcard-list", { date: 0, actions: [change] });
    const { FlashcardManager } = learner.app;
    await new FlashcardManager().addDefinitionToFlashcard(id, 5);
    await new FlashcardManager().deleteDefinition(id, 3);
    requests = [];
    await exchange(SyncUnit.LIST_FLASHCARDS);
    // The request contains all words, in case the server only stores the last version that it
    // receives.
    const sent = [5, 4].map((definition_id) => ({ definition_id }));
    // Adding and removing a word are two logged changes and so two actions, but both contain the
    // merged list.
    expect(requests.at(-1)?.body).toMatchObject({ actions: [{ words: sent }, { words: sent }] });
    // Word 3 must stay deleted, although the version from the other device still contained it.
    expect(await readSets()).toMatchObject([{ words: "4,5", count: 2 }]);
  });

  test("becomes a favorite if the learner makes it one on that device", async () => {
    const [{ id } = { id: 0 }] = await readSets();
    const heart = { type: "favorite", id, flag: 1, date: 1755680002 };
    await tellFromOtherDevice("user-flashcards", { date: 0, actions: [heart] });
    // Gives this device a change of its own to send, so that the test also shows that sending the
    // set doesn't undo the favorite.
    await new learner.app.FlashcardManager().addDefinitionToFlashcard(id, 6);
    await exchange(SyncUnit.LIST_FLASHCARDS);
    await exchange(SyncUnit.USER_FLASHCARD);
    const isFavorite = `SELECT is_favorite FROM QVUserFlashcard WHERE pk = ${id}`;
    expect(await learner.app.CurrentDatabase.getValue(isFavorite)).toBe(1);
  });
});

test.each([
  ["a new favorite", SyncUnit.LIST_CONTENT, "video"],
  ["a new favorite set", SyncUnit.USER_FLASHCARD, "flashcard"],
  ["a new playlist item", SyncUnit.PLAYLISTS, "video"],
])("%s is only sent once, even if another one is added during the sync", async (_, unit, kind) => {
  const manager = new learner.app.PlaylistManager();
  // Only the playlist case needs a list. For the other two it stays undefined, and `add` makes the
  // item a favorite instead.
  const list = unit === SyncUnit.PLAYLISTS ? await manager.addNewPlaylist("Train") : undefined;
  const add = (id: number) =>
    list
      ? manager.addEntityToPlaylist(list, `${kind}-${id}`)
      : manager.addEntityToFavorites(`${kind}-${id}`);
  await add(21);
  // Clears itself first, so that it runs for one request only. Item 22 is added after the server
  // has answered the request with item 21, but before the app knows this. If the app then cleared
  // all waiting changes, 22 would be lost.
  whileServerResponds = async () => {
    whileServerResponds = undefined;
    await add(22);
  };
  for (let run = 0; run < 3; run++) await exchange(unit);
  // Finds 21 or 22 after any key that ends in `id`, such as `entity_id`. Without a match the
  // result is null, which is what the third sync must give. Each sync must also send just one
  // request, or the list would be longer than three.
  const sent = requests.map(({ body }) => JSON.stringify(body).match(/(?<=id":)2[12]\b/g));
  expect(sent).toEqual([["21"], ["22"], null]);
});

test("a video and its lesson stay watched if they were watched on different devices", async () => {
  const { CurrentDatabase, OfflineConnectionSaver } = learner.app;
  const lesson = { content_id: 13, lesson_watch_status: 1, progress_count: 0, watch_status: 0 };
  const tellLesson = () => tellFromOtherDevice("content-status", { date: 0, actions: [lesson] });
  await tellLesson();
  await CurrentDatabase.execute(
    "INSERT INTO QVContentStatus (pk, is_watched, watch_count) VALUES (13, 1, 3)",
  );
  // The `INSERT` above bypasses the app's own saving code, so the change has to be logged by hand.
  // Otherwise the sync wouldn't know that there is something to send.
  await new OfflineConnectionSaver().add(13, "contentStatus");
  await exchange(SyncUnit.CONTENT_STATUS);
  // The request contains the lesson and the video, in case the server only stores the last status
  // that it receives.
  const both = { ...lesson, progress_count: 3, watch_status: 1 };
  expect(requests.at(-1)?.body).toMatchObject({ actions: [both] });
  // Sends the lesson again with `progress_count` 0 and `watch_status` 0. The next sync must not
  // let these values replace the 3 views on this device.
  await tellLesson();
  await exchange(SyncUnit.CONTENT_STATUS);
  const status = `SELECT is_lesson_watched, watch_count, is_watched FROM QVContentStatus WHERE pk = 13`;
  expect(await CurrentDatabase.getList(status)).toEqual([
    { is_lesson_watched: 1, watch_count: 3, is_watched: 1 },
  ]);
});

test("a word added at the end of a sync is sent with the next sync, even if the clock was set back", async () => {
  const { inTransaction, User, VocabSaver } = learner.app;
  const { timers } = world.time;
  let change: Promise<unknown> | undefined;
  whileServerResponds = async () => {
    whileServerResponds = undefined;
    // Delays saving the response, so that the change below is queued right behind it.
    void inTransaction(() => timers.wait(100));
    timers.after(50, () => {
      // The word gets a date about 5 seconds too early, from before the end of the running sync.
      // Judged by its date alone, it would seem to be part of what was already sent.
      learner.device.clockError = -5000;
      change = new VocabSaver().addDefinitionToVocab(8, User.getCurrent().id);
    });
  };
  await exchange(SyncUnit.VOCAB);
  // The timer has set `change` during the sync. Waiting for it makes sure that the word is saved
  // before the next sync starts.
  await change;
  await exchange(SyncUnit.VOCAB);
  learner.device.clockError = 0;
  expect(requests.at(-1)?.body).toMatchObject({ vocab: [{ definition_id: 8 }] });
});

test("a new word is saved with the current date, even if an earlier sync failed while the clock was ahead", async () => {
  const { CurrentDatabase, User, VocabSaver } = learner.app;
  // With this clock, the device's time is 18,000 seconds ahead during the failed sync.
  learner.device.clockError = 5 * 3_600_000;
  isResponseLost = true;
  await exchange(SyncUnit.VOCAB);
  isResponseLost = false;
  learner.device.clockError = 0;
  await new VocabSaver().addDefinitionToVocab(9, User.getCurrent().id);
  const date = await CurrentDatabase.getValue("SELECT adddate FROM QVVocab WHERE definition = 9");
  // A precision of -1 allows a difference of less than 5 seconds, so a remaining error of 5 hours
  // would fail clearly.
  expect(date).toBeCloseTo(world.time.now / 1000, -1);
});

test("points that are sent again after a lost response are only counted once", async () => {
  await world.time.until(new learner.app.DailyPointsSaver().save([50]));
  isResponseLost = true;
  await exchange(SyncUnit.DAILY_GOAL);
  isResponseLost = false;
  await exchange(SyncUnit.DAILY_GOAL);
  const sent = { points: 50, timestamp: 0, key: expect.any(String) };
  // The app can't know that the first request arrived, so it must send the same points again. The
  // server has then received them twice, and the total below shows that they count once: 40 + 50 =
  // 90.
  expect(requests.map(({ body }) => body)).toMatchObject([{ points: [sent] }, { points: [sent] }]);
  // Includes the 40 points that the other device sent in an earlier test.
  expect(await learner.app.CurrentDatabase.getValue("SELECT gamepoints FROM QVUser")).toBe(90);
});

test.each([
  [
    "the total points and the streak",
    {
      unit: SyncUnit.DAILY_GOAL,
      data: {
        total_points: null,
        streakDaysCount: null,
        freeze_already_bought: null,
        calendar: null,
        points: null,
      },
      columns: ["gamepoints", "streak_days", "is_freeze_enabled"],
    },
  ],
  [
    "the best streak and the learned words",
    {
      unit: SyncUnit.USER_ACHIEVEMENTS,
      data: { bestStreak: { daysCount: null }, learned: { captions: null, words: null } },
      columns: ["best_streak", "captions_learned", "words_learned"],
    },
  ],
])("%s are stored as 0 if the server returns null", async (_what, row) => {
  const { CurrentDatabase, DailyPointsSaver } = learner.app;
  // Builds, for example, "gamepoints = 5, streak_days = 5, is_freeze_enabled = 5". Starting from 5
  // proves that the 0 was really written by the sync.
  await CurrentDatabase.execute(`UPDATE QVUser SET ${row.columns.join(" = 5, ")} = 5`);
  await world.time.until(new DailyPointsSaver().save([40]));
  replacedData = row.data;
  await exchange(row.unit);
  replacedData = undefined;
  // An array in a template string is joined with commas, which gives a valid column list.
  const stored = await CurrentDatabase.getList(`SELECT ${row.columns} FROM QVUser`);
  expect(stored).toEqual([Object.fromEntries(row.columns.map((column) => [column, 0]))]);
  await exchange(SyncUnit.DAILY_GOAL);
  // Covers both syncs of the test. In the first case, the points go out with the null response and
  // must not be sent again. In the second, they go out with the `DAILY_GOAL` sync above.
  expect(JSON.stringify(requests).match(/"points":40/g)).toHaveLength(1);
});

test("points that an earlier app version stored without a timestamp are counted", async () => {
  const { CurrentDatabase } = learner.app;
  const total = () => CurrentDatabase.getValue<number>("SELECT gamepoints FROM QVUser");
  // Earlier tests have left points behind, so the test compares the growth of the total, 20 + 60 =
  // 80, and not the total itself.
  const before = (await total()) ?? 0;
  await CurrentDatabase.execute(
    `INSERT INTO QVGamePoints (points, datestring, timestamp, is_synced)
     VALUES (20, '2025-08-18', 0, 0), (60, '2025-08-19', 0, 0)`,
  );
  await exchange(SyncUnit.DAILY_GOAL);
  expect(await total()).toBe(before + 80);
});

test("syncing a word that was marked as known in a quiz empties the change log", async () => {
  const { AnswerSaver, CurrentDatabase, SettingsFactory } = learner.app;
  const settings = SettingsFactory.quizSettings().getSettings();
  const saver = new AnswerSaver(settings, SettingsFactory.srsSettings().getSettings());
  // Contains just a few fields of a real event, so the cast to `never` is needed to pass it to the
  // saver.
  const event = { definition: { id: 1 }, round: 1, section: "new" };
  await world.time.until(saver.saveAlreadyKnown(event as never));
  await world.time.pass(5000);
  await exchange(SyncUnit.FLUENCY);
  // Reads the whole log, so a change that an earlier test left unsent would fail this test too.
  expect(await CurrentDatabase.getList("SELECT * FROM QVOfflineList")).toEqual([]);
});

test.each([
  ["10 minutes ahead", 10],
  ["10 minutes behind", -10],
  ["5 hours ahead", 300],
  ["5 hours behind", -300],
])(
  "today's points are reset at midnight on the device's clock, even if this clock is %s",
  async (_name, minutes) => {
    const { CurrentDatabase, DailyPointsSaver, PointsFetcher } = learner.app;
    const ahead = minutes * 60_000;
    // Hour 96 is midnight at the start of the day four days later: from any time on August 20,
    // this gives August 24, 00:00. The skipped days separate each case from the points and the
    // streak of the one before.
    const midnight = new Date(world.time.now).setHours(96, 0, 0, 0);
    const earn = async (deviceTime: number) => {
      // The device shows the world's time plus `ahead`. For midnight on a device that is 10
      // minutes ahead, the world must therefore stop at 23:50.
      await world.time.pass(deviceTime - ahead - world.time.now);
      learner.device.clockError = ahead;
      // Syncs with the new clock before any points are earned, so that `before` shows what is left
      // of the previous day after a sync.
      await exchange(SyncUnit.DAILY_GOAL);
      const before = await new PointsFetcher().fetchEarnedTodayPointsSum();
      await world.time.until(new DailyPointsSaver().save([500]));
      await exchange(SyncUnit.DAILY_GOAL);
      const points = await new PointsFetcher().fetchEarnedTodayPointsSum();
      const streak = await CurrentDatabase.getValue("SELECT streak_days FROM QVUser");
      return { before, points, streak };
    };
    // Starts 4 minutes before midnight, because the two syncs in `earn` take at least a minute
    // each and must still end on the same day.
    expect(await earn(midnight - 240_000)).toEqual({ before: 0, points: 500, streak: 1 });
    // The 500 points of the previous day no longer count as today's, but that day still counts for
    // the streak, which grows to 2.
    expect(await earn(midnight + 1000)).toEqual({ before: 0, points: 500, streak: 2 });
    // The server doesn't know about the change of the clock yet, and returns the previous day.
    learner.device.clockError += 86_400_000;
    await exchange(SyncUnit.DAILY_GOAL);
    expect(await new PointsFetcher().fetchEarnedTodayPointsSum()).toBe(0);
    // The device is shared with the other cases, so its clock must be right again when the next
    // one starts.
    learner.device.clockError = 0;
  },
);
