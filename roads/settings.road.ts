import type { Page } from "playwright-core";
import { road } from "./road";
import { openSettings, press, seeTabs, signIn } from "./steps";

/**
 * The pattern is tied to the start of the name alone, so "Level" also finds a row that shows a
 * value behind it. Asking for "Level Advanced" thereby checks that the new value is displayed.
 */
const row = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name}`) }).click({ timeout: 10_000 });

road("what a learner sets holds, here and on the server", async ({ page, standin, picture }) => {
  // A function, so that each expectation reads the account as it is at that moment.
  const account = () => standin.world.accounts.get(12);
  await signIn(page);
  await seeTabs(page);
  await openSettings(page);
  await picture("settings");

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
  await press(page, "Question Types");
  // The page was left and opened again, so this sees the stored value and not just the switch as
  // it was touched.
  await page.getByRole("switch", { name: "Speaking exercises", checked: false }).waitFor();
  await press(page, "Back");

  await press(page, "Account");
  await row(page, "Name");
  // An empty name is refused with a message, which must be closed before the field can be filled
  // again.
  await page.getByPlaceholder("Name").fill("");
  await page.keyboard.press("Enter");
  await page.getByText("This field can't be empty.").waitFor();
  await press(page, "OK");
  await page.getByPlaceholder("Name").fill("Benno");
  await page.keyboard.press("Enter");
  await row(page, "Name Benno");
  await press(page, "Back");
  await press(page, "Back");
  // "10 mins a day" arrives as 1000 and "Advanced" as 5. Other fields of the account are not
  // compared.
  expect(account()).toMatchObject({
    username: "Benno",
    settings: { daily_goal: 1000, language_level: 5 },
  });

  await page.getByText(/^Synced on/).waitFor({ timeout: 20_000 });
  await row(page, "Language");
  await press(page, "Japanese");
  await press(page, "Back");
  await page.getByRole("button", { name: "Settings" }).waitFor({ timeout: 20_000 });
  await page.getByRole("tab", { name: "Explore" }).click();
  await page.getByRole("button", { name: "Language: Japanese" }).waitFor();
  expect(account()?.primaryPair).toBe("ja-en");
});
