/*
 * Feeds links to the shared `DeepLinkingManager` and compares the pages it opens with the expected
 * ones. The navigators are fakes that append each move to `moves`, while console output is
 * collected in `logged`. The manager is a singleton and keeps a waiting link between calls, so
 * each test sets the navigator it needs first, and tests with a waiting link also use it up.
 */
import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { LanguageManager } from "@/languages/LanguageManager";
import { fakeSecureConfig } from "@/platform/secureConfig/index.node";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { DeepLinkingManager } from "./DeepLinkingManager";

const HOST = "learn.example";
const manager = DeepLinkingManager.getInstance();

let moves: unknown[];
const logged: string[] = [];

/** Creates the navigator of a page from which these routes can be opened. */
const pageWith = (...routeNames: string[]) =>
  new AppNavigator(
    {
      // A move without parameters is recorded as a list of one, which keeps the expected values
      // short.
      navigate: (name, params) => void moves.push(params ? [name, params] : [name]),
      getState: () => ({ index: 0, routes: [], routeNames }),
      goBack() {},
      isFocused: () => true,
      getParent: () => undefined,
      dispatch() {},
      setOptions() {},
      addListener: () => () => {},
    },
    { name: "Page" },
  );
/**
 * The two pages differ in their route names: links open from the first, but have to wait on the
 * second.
 */
const tabs = pageWith(PAGES.MODAL.PLAYER);
const welcomePage = pageWith(PAGES.AUTH.LOGIN);

beforeAll(async () => {
  for (const kind of ["log", "warn", "error"] as const) {
    vi.spyOn(console, kind).mockImplementation((line) => void logged.push(String(line)));
  }
  // Two domains, separated by `||`.
  fakeSecureConfig({ WEB_DOMAINS: `${HOST}||other.example` });
  // The sync succeeds without adding anything, so an item missing from the database stays missing
  // unless a test replaces this.
  vi.spyOn(SynchronizeManager.getInstance(), "sync").mockResolvedValue();
  await installDatabase("es-en");
});
beforeEach(() => {
  moves = [];
  // Emptied in place, since the console spies keep writing to this same array.
  logged.length = 0;
});
afterAll(() => vi.restoreAllMocks());

const PLAYS_1 = [[PAGES.MODAL.PLAYER, { entityTag: "content-1" }]];

test.each<[link: string, page: string, expected: unknown[]]>([
  [`${HOST}/handle-redirect/spanish/play/1`, "the player", PLAYS_1],
  [`HTTPS://WWW.${HOST}/Handle-Redirect/Spanish/Play/1?from=mail`, "the player", PLAYS_1],
  [`https://${HOST}:443/handle-redirect/spanish/play/1`, "the player", PLAYS_1],
  [
    `${HOST}/handle-redirect/spanish/decks/1001`,
    "the flashcard set",
    [[PAGES.CONTENT.STACK, { tag: "flashcard-1001" }]],
  ],
  [`${HOST}/handle-redirect/spanish/home/#course-7`, "the courses", [[PAGES.COURSES.INDEX]]],
  [`${HOST}/handle-redirect/ja/english/courses/7`, "the courses", [[PAGES.COURSES.INDEX]]],
  [
    `${HOST}/handle-redirect/spanish/forgot/change?from=mail&code=s3cret%20&x=1`,
    "the page for a new password",
    [[PAGES.AUTH.CHANGE_PASSWORD, { code: "s3cret" }]],
  ],
  [`${HOST}/handle-redirect/spanish/forgot/change`, "nothing, because it has no code", []],
  [`${HOST}/handle-redirect/spanish/play/987654`, "nothing, because the item doesn't exist", []],
  [
    `https://elsewhere.example/?to=${HOST}/handle-redirect/spanish/play/1`,
    "nothing, because the domain is wrong",
    [],
  ],
  [
    `https://${HOST}@elsewhere.example/handle-redirect/spanish/play/1`,
    "nothing, because the domain is wrong",
    [],
  ],
  [
    `https://${HOST}.elsewhere.example/handle-redirect/spanish/play/1`,
    "nothing, because the domain is wrong",
    [],
  ],
  [`https://not${HOST}/handle-redirect/spanish/play/1`, "nothing, because the domain is wrong", []],
])("the link %s opens %s", async (link, _page, expected) => {
  await manager.setAppNavigator(tabs).proceedLink(link);
  expect(moves).toEqual(expected);
});

test("links of more than 2,000 characters are ignored", async () => {
  // Exactly 2,000 characters, the longest link that still works. The one with another "x" has
  // 2,001 and is tried first, while `moves` is still empty.
  const link = `${HOST}/handle-redirect/spanish/play/1?from=`.padEnd(2000, "x");
  await manager.setAppNavigator(tabs).proceedLink(`${link}x`);
  expect(moves).toEqual([]);
  await manager.proceedLink(link);
  expect(moves).toEqual(PLAYS_1);
});

test("a link to a new video opens it after a sync that takes twelve seconds", async () => {
  // No time really passes: the item appears only if the caller allows more than 12,000 ms, and a
  // missing limit counts as unlimited. Item 2 is renumbered to play the part of the new video.
  vi.mocked(SynchronizeManager.getInstance().sync).mockImplementationOnce(async (_, options) => {
    if ((options?.timeoutMS ?? Infinity) > 12_000)
      await CurrentDatabase.execute("UPDATE QVContent SET pk = 987654 WHERE pk = 2");
  });
  await manager.setAppNavigator(tabs).proceedLink(`${HOST}/handle-redirect/spanish/play/987654`);
  expect(moves).toEqual([[PAGES.MODAL.PLAYER, { entityTag: "content-987654" }]]);
});

test("an unknown link neither signs the learner out nor logs its code", async () => {
  const onLogoutNeeded = vi.fn();
  const leave = eventBus.on(BROADCAST_EVENTS.LOGOUT_NEEDED, onLogoutNeeded);
  await manager.setAppNavigator(tabs).proceedLink(`${HOST}/invalid-access?code=s3cret`);
  // Unsubscribes before the checks, so that a failed one doesn't leave the listener behind for
  // later tests.
  leave();
  expect(logged.join()).toContain("Can't recognize deep linking type");
  expect(logged.join()).not.toContain("s3cret");
  expect(onLogoutNeeded).not.toHaveBeenCalled();
});

test("a link waits until the learner has signed in", async () => {
  await manager.setAppNavigator(welcomePage).proceedLink(`${HOST}/handle-redirect/spanish/play/1`);
  // The welcome page is still the current one, so this attempt must neither open the link nor use
  // it up.
  await manager.proceedWaiting();
  expect(moves).toEqual([]);
  await manager.setAppNavigator(tabs).proceedWaiting();
  // The link has been opened by now, and a second call must not open it again.
  await manager.proceedWaiting();
  expect(moves).toEqual(PLAYS_1);
});

test("`forceWaiting` keeps a link for later, even if it could be opened now", async () => {
  await manager.setAppNavigator(tabs).proceedContent("spanish", 1, { forceWaiting: true });
  expect(moves).toEqual([]);
  await manager.proceedWaiting();
  expect(moves).toEqual(PLAYS_1);
});

describe("a link to another language", () => {
  const link = `${HOST}/handle-redirect/french/play/1`;
  // Calls the real method except where a test replaces it for one call.
  const changeLanguage = vi.spyOn(LanguageManager.prototype, "changeLanguage");
  // The first test leaves the French database installed, which would make a French link no longer
  // one to another language.
  afterEach(() => installDatabase("es-en"));

  test("waits until the pages have been rebuilt", async () => {
    // Installs the other database in place of the real change of language.
    changeLanguage.mockImplementationOnce(installDatabase);
    await manager.setAppNavigator(tabs).proceedLink(link);
    // The change alone must not open the page. That is left to the next `proceedWaiting`.
    expect(moves).toEqual([]);
    await manager.proceedWaiting();
    expect(moves).toEqual(PLAYS_1);
  });

  test("is only tried once, even if changing the language fails", async () => {
    changeLanguage.mockRejectedValueOnce(new Error("No network"));
    await manager.setAppNavigator(tabs).proceedLink(link);
    // Forgets the failed attempt, so the check below sees just the calls made by `proceedWaiting`.
    changeLanguage.mockClear();
    await manager.proceedWaiting();
    expect(changeLanguage).not.toHaveBeenCalled();
    expect(moves).toEqual([]);
  });
});
