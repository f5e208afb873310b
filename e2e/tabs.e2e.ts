import { e2eTest } from "./e2eTest";
import { openSettings, seeTabs, signIn } from "./steps";

e2eTest(
  "Back leads through the tabs step by step, and a reload returns to the last open tab",
  async (e2e) => {
    const { page } = e2e;
    const tab = (name: string) => page.getByRole("tab", { name });
    const isInFront = (name: string) => page.getByRole("tab", { name, selected: true }).waitFor();
    await signIn(page, "ben");
    await seeTabs(page);
    await isInFront("Explore");
    await tab("Courses").waitFor();

    await tab("Profile").click();
    const settings = page.getByRole("button", { name: "Settings" });
    await settings.click();
    // The second click must not press the settings button below, which would open the page again.
    await page.getByRole("button", { name: "Done" }).dblclick();
    await isInFront("Profile");
    await settings.click();
    await tab("Profile").waitFor({ state: "hidden" });
    await page.goBack();
    await isInFront("Profile");
    await page.goBack();
    await isInFront("Explore");

    await tab("Search").focus();
    await page.keyboard.press("Enter");
    await isInFront("Search");
    await page.reload();
    await isInFront("Search");
  },
);

/** Milliseconds until the app has loaded the code of all pages in the background. */
const PAGES_ARE_AHEAD = 9000;

e2eTest("pages can be opened offline for the first time", async ({ page, context }) => {
  await signIn(page, "ben");
  await seeTabs(page);
  await page.waitForTimeout(PAGES_ARE_AHEAD);
  await context.setOffline(true);
  await openSettings(page);
});
