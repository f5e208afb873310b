/*
 * Changes settings through the app's pages and checks them in three places: on the page, on the
 * server and on a second device. Most steps go one page down with `row` or `press` and return with
 * "Back". The label of a row contains its current value, so opening a row by name and value also
 * proves that the change was kept.
 */
import type { Page } from "playwright-core";
import { e2eTest } from "./e2eTest";
import { openSettings, press, seeTabs, signIn } from "./steps";

/**
 * Matches the start of the label: "Level" finds the row whatever its value is, while "Level
 * Advanced" waits until that value is shown.
 */
const row = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name}`) }).click();

e2eTest(
  "settings are saved on the device and the server",
  async ({ page, standin, screenshot }) => {
    // Reads the account again at each call. 12 has to be the account that `signIn` uses when no
    // name is given.
    const account = () => standin.state.accounts.get(12);
    await signIn(page);
    await seeTabs(page);
    await openSettings(page);
    await screenshot("settings");

    await row(page, "Suggest an improvement");
    await page.getByText("support@example.com").waitFor();
    await press(page, "Cancel");

    await press(page, "Daily Goal");
    await row(page, "10 mins a day");
    await press(page, "Back");
    await row(page, "Level");
    await press(page, "Advanced");
    await press(page, "Back");
    await row(page, "Level Advanced");
    await press(page, "Back");

    await press(page, "Question Types");
    await page.getByRole("switch", { name: "Speaking exercises" }).click();
    await press(page, "Back");
    // The page is left and opened again, so the switch must come from the saved settings.
    await press(page, "Question Types");
    await page.getByRole("switch", { name: "Speaking exercises", checked: false }).waitFor();
    await press(page, "Back");

    await press(page, "Account");
    await row(page, "Name");
    // An empty name is refused, and the field stays open for the next attempt.
    await page.getByPlaceholder("Name").fill("");
    await page.keyboard.press("Enter");
    await page.getByText("This field can't be empty.").waitFor();
    await press(page, "OK");
    await page.getByPlaceholder("Name").fill("Benno");
    await press(page, "Done");
    await row(page, "Name Benno");
    await press(page, "Back");
    await press(page, "Back");
    // The server stores numbers, not labels: "10 mins a day" arrives as 1000 and "Advanced" as 5.
    expect(account()).toMatchObject({
      username: "Benno",
      settings: { daily_goal: 1000, language_level: 5 },
    });

    // Lets the running sync finish before the language changes.
    await page.getByText(/^Synced on/).waitFor();
    await row(page, "Language");
    await press(page, "Japanese");
    await press(page, "Back");
    await page.getByRole("button", { name: "Settings" }).waitFor();
    await page.getByRole("tab", { name: "Explore" }).click();
    await page.getByRole("button", { name: "Language: Japanese" }).waitFor();
    expect(account()?.primaryPair).toBe("ja-en");
  },
);

e2eTest("a sync doesn't overwrite settings changed while it runs", async ({ page, standin }) => {
  const settings = () => standin.state.accounts.get(12)?.settings;
  await signIn(page);
  await seeTabs(page);
  await openSettings(page);
  /** Changes settings during a sync. Its response comes later, but contains the old settings. */
  const exchangeDuring = async (choose: () => Promise<void>) => {
    // An earlier sync must be over, or it could use up the delay meant for the one started below.
    await page.getByText(/^Synced on/).waitFor();
    standin.control.injectFault("get-user-data", { kind: "slow", ms: 1500 });
    await row(page, "Sync");
    await choose();
    // Longer than the delay of 1500 ms, so the old settings have arrived before anything is
    // checked.
    await page.waitForTimeout(3000);
    // Goes up one page, so `choose` has to end on a page directly below the settings.
    await press(page, "Back");
  };
  await exchangeDuring(async () => {
    await row(page, "Level");
    await press(page, "Advanced");
  });
  await row(page, "Level Advanced");
  await press(page, "Back");
  await exchangeDuring(async () => {
    await press(page, "Notifications");
    await page.getByRole("switch", { name: "Daily goal reminder" }).click();
    await row(page, "Reminder time");
    // The same time takes three forms: "19:45" in the field, "7:45 PM" on the page and "07:45PM"
    // on the server.
    await page.getByLabel("Time of the reminder").fill("19:45");
  });
  await press(page, "Notifications");
  await page.getByText("7:45 PM").waitFor();
  // The server may get the change later than the page shows it, hence the polling. The level from
  // the first round must still be there.
  await expect.poll(settings).toMatchObject({
    language_level: 5,
    reminders: { daily_practice: "07:45PM" },
  });
});

e2eTest("changed settings reach other devices at the next sync, except for sound", async (e2e) => {
  const { page, context, standin } = e2e;
  // A context of its own shares no storage with the first, so changes can reach it only through
  // the server.
  const otherContext = await context.browser()?.newContext();
  const other = await otherContext?.newPage();
  if (!other) throw new Error("No second device");
  const begin = async (device: Page) => {
    await device.goto(standin.url);
    await signIn(device, "cleo");
    await seeTabs(device);
    await openSettings(device);
  };
  // Both devices load the old settings before the first one changes them.
  await Promise.all([page, other].map(begin));
  const exchange = () => row(other, "Sync");

  await press(page, "Daily Goal");
  await row(page, "30 mins a day");
  await press(page, "Back");
  await row(page, "Level");
  await press(page, "Advanced");
  await press(page, "Back");
  await press(page, "Sound");
  await page.getByRole("switch", { name: "Sound effects" }).click();
  await press(page, "Back");
  await press(page, "Account");
  await row(page, "Name");
  await page.getByPlaceholder("Name").fill("Cleopatra");
  await page.keyboard.press("Enter");
  await row(page, "Name Cleopatra");
  await press(page, "Back");
  await press(page, "Back");

  // Opening the Level page, which still shows the old level, must not undo the change.
  await row(other, "Level");
  await press(other, "Back");
  await exchange();
  await row(other, "Level Advanced");
  await press(other, "Back");
  await press(other, "Daily Goal");
  await other.getByRole("button", { name: /^30 mins a day/, pressed: true }).waitFor();
  await press(other, "Back");
  await press(other, "Sound");
  // Sound was switched on the first device only; here it must still be on after the sync.
  await other.getByRole("switch", { name: "Sound effects", checked: true }).waitFor();
  await press(other, "Back");
  await press(other, "Account");
  await other.getByRole("button", { name: "Name Cleopatra" }).waitFor();
  await press(other, "Back");

  await row(page, "Language");
  await press(page, "Chinese");
  await press(page, "Back");
  await page.getByRole("button", { name: "Settings" }).waitFor();
  await openSettings(page);
  await press(page, "Question Types");
  await press(page, "Simplified");
  await press(page, "Back");
  // The choice must be on the server before the other device syncs, or that device would fetch the
  // old one.
  await expect.poll(() => standin.state.accounts.get(13)?.settings.use_traditional).toBe(false);
  await exchange();
  await other.getByRole("tab", { name: "Explore" }).click();
  await other.getByRole("button", { name: "Language: Chinese" }).waitFor();
  await openSettings(other);
  await press(other, "Question Types");
  await other.getByRole("button", { name: "Simplified", pressed: true }).waitFor();
  await otherContext?.close();
});
