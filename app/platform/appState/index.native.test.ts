/*
 * Checks that a `Date` created before a journey reports the new offset once the app is active
 * again. The mocked SQLite and the mocked `getTimezoneOffset` share `phone`, where a new offset
 * only becomes visible after a query for the local time.
 */
import { appState } from "./index.native";

/**
 * Hoisted because the mock factories below use it and run before the import of `appState`.
 */
const phone = vi.hoisted(() => ({
  minutesWest: -540,
  minutesWestAtLastLook: -540,
  watchers: new Set<(state: string) => void>(),
}));

vi.mock("react-native", () => ({
  AppState: {
    currentState: "active",
    addEventListener: (_: string, onChange: (state: string) => void) => {
      phone.watchers.add(onChange);
      return { remove: () => phone.watchers.delete(onChange) };
    },
  },
}));
vi.mock("expo-sqlite", () => ({
  openDatabaseSync: () => ({
    execSync(sql: string) {
      if (sql.includes("localtime")) phone.minutesWestAtLastLook = phone.minutesWest;
    },
    closeSync() {},
  }),
}));

const REMEMBERED_DATES = 32;

/**
 * Mocks the cache of the phone's JavaScript engine. The engine only asks the system for the time
 * difference if a date isn't in the cache.
 */
function rememberOffsets() {
  const known = new Map<number, number>();
  vi.spyOn(Date.prototype, "getTimezoneOffset").mockImplementation(function (this: Date) {
    const time = this.getTime();
    const offset = known.get(time) ?? phone.minutesWestAtLastLook;
    // Deleting and setting again moves the date to the end of the map, so the first key is the one
    // unused for longest.
    known.delete(time);
    known.set(time, offset);
    const [oldest = time] = known.keys();
    if (known.size > REMEMBERED_DATES) known.delete(oldest);
    return offset;
  });
}

test("dates use the new local time when the learner returns to the app in another time zone", () => {
  rememberOffsets();
  const now = new Date();
  const seen = [now.getTimezoneOffset()];
  appState.watch((state) => state === "active" && seen.push(now.getTimezoneOffset()));
  // At 300, the listener added on import runs first: its query makes 300 visible and its 64 dates
  // push `now` out of the 32 remembered ones, so the watcher reads 300 instead of -540.
  for (const minutesWest of [300, -60]) {
    for (const report of phone.watchers) report("background");
    phone.minutesWest = minutesWest;
    for (const report of phone.watchers) report("active");
  }
  expect(seen).toEqual([-540, 300, -60]);
});
