/*
 * Tests the developer tools: the choice of test accounts, the actions on the database and the
 * access token, and the sign-up switches. Console output is captured in `written` and alerts are
 * read from AlertStore, so the tests can check both what a developer sees and what must not be
 * printed. Both are emptied before each test, and developer mode is turned on again.
 */
import { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { DevTools } from "@/core/developer/DevTools";
import { AlertStore } from "@/core/stores/AlertStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { fakeBuildFacts } from "@/platform/build/index.node";
import { fakeSecureConfig } from "@/platform/secureConfig/index.node";
import { DevToolsFastSignupController } from "./DevToolsFastSignupController";
import type { DevToolsSettingsItemData } from "./DevToolsSettingsItemData";
import { alertOnError, makeAllDue, showToken } from "./developerActions";
import { FastLoginUsers } from "./FastLoginUsers";

const written: string[] = [];
// The spies replace the console methods, so the lines land in `written` instead of the terminal.
for (const name of ["log", "error"] as const) {
  vi.spyOn(console, name).mockImplementation((line) => void written.push(String(line)));
}

beforeEach(() => {
  // Empties the array in place, because the spies keep pushing to this same array.
  written.length = 0;
  AlertStore.setState({ alerts: [] });
  fakeBuildFacts({ isDeveloperMode: true });
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

const ACCOUNTS = {
  DEVELOPER_ACCOUNTS_PROD: '[{"login":"real"}]',
  DEVELOPER_ACCOUNTS_DEMO: '[{"login":"demo"}]',
};

test.each([
  [
    "developers can choose from the production accounts if API_SERVER_CHOICE is 0",
    "0",
    true,
    ["real"],
  ],
  ["developers can choose from the demo accounts if API_SERVER_CHOICE is 1", "1", true, ["demo"]],
  ["developers can choose from the demo accounts if API_SERVER_CHOICE is 2", "2", true, ["demo"]],
  ["there are no accounts to choose from without developer mode", "0", false, []],
])("%s", (_what, server, isDeveloperMode, logins) => {
  fakeBuildFacts({ isDeveloperMode });
  fakeSecureConfig({ ...ACCOUNTS, API_SERVER_CHOICE: server });
  expect(new FastLoginUsers().getAccounts().map(({ login }) => login)).toEqual(logins);
});

test("the content of invalid account settings isn't logged", () => {
  // This text isn't valid JSON, so parsing throws. The message of such an error can quote the
  // input, which is why the test looks for the content in the output as well as for the setting's
  // name.
  fakeSecureConfig({ DEVELOPER_ACCOUNTS_PROD: "{secret}" });
  expect(new FastLoginUsers().getAccounts()).toEqual([]);
  expect(written.join()).toContain("DEVELOPER_ACCOUNTS_PROD");
  expect(written.join()).not.toContain("secret");
});

test("developers can make all practiced words and sentences due for review", async () => {
  await installDatabase();
  // One date is long past and the other far ahead, which shows that the update covers rows
  // whatever their old date is.
  await fillDatabase({
    QVFluency: [
      { pk: 1, definition: 5, due: 10 },
      { pk: 2, caption: 6, due: 2_000_000_000 },
    ],
  });
  const texts = () => AlertStore.getState().alerts.map(({ text }) => text);
  await makeAllDue();
  expect(await CurrentDatabase.getColumn("SELECT due FROM QVFluency")).toEqual([1, 1]);
  expect(texts()).toEqual(["Due date has been reset."]);
  // Without the table the next update must fail. `alertOnError` returns before the action has
  // ended, so the test has to wait until the error appears as the second alert.
  await CurrentDatabase.execute("DROP TABLE QVFluency");
  alertOnError(makeAllDue)();
  await vi.waitFor(() => expect(texts()).toHaveLength(2));
});

test("only the end of the access token is printed", async () => {
  const tokens = ApiTokenProvider.getInstance();
  // Must run before a token is set, because it covers the case without one. Afterwards, the last
  // four characters of "abcdefgh1234" give "1234".
  await showToken();
  const life = { expires_in: 100, refresh_expires_in: 100 };
  tokens.setTokenData({ access_token: "abcdefgh1234", refresh_token: "other", ...life });
  await showToken();
  expect(written).toEqual(["There is no access token.", "Access token: …1234"]);
});

test('"Enable all" turns on all sign-up switches', () => {
  let rows: DevToolsSettingsItemData[] = [];
  // Opening again creates a new controller, which reads the settings anew. This way the last check
  // proves that the switches were stored and not just kept in the first controller.
  const open = () => {
    const controller = new DevToolsFastSignupController(new DevTools());
    const show = (changed: DevToolsSettingsItemData[]) => {
      rows = changed;
    };
    controller.setUpdater(show).reload();
  };
  const states = () => rows.map((row) => "enabled" in row && row.enabled);
  // Does what a tap on a switch does: it passes on the opposite of the shown state. Rows without a
  // `kind` are switches, and the check also lets TypeScript pick the right `onChange`.
  const press = (index: number) => {
    const row = rows[index];
    if (row && row.kind === undefined) row.onChange?.(!row.enabled);
  };
  open();
  // Rows 0 to 2 are the single switches and row 3 is "Enable all". Pressing row 1 afterwards turns
  // off one switch, so row 3 is off too.
  press(3);
  expect(states()).toEqual([true, true, true, true]);
  press(1);
  open();
  expect(states()).toEqual([true, false, true, false]);
});
