import type { Locator, Page } from "playwright-core";
import { road } from "./road";
import { press, seeTabs } from "./steps";

/** With a mouse or a finger that rests on it. */
const pressLong = (target: Locator) => target.click({ delay: 700 });

const toggle = (page: Page, name: string) => page.getByRole("switch", { name }).click();

/** Learners have none of this: `DEVELOPER_MODE=true npx vitest run roads/developer` */
describe.skipIf(process.env.DEVELOPER_MODE !== "true")("in developer mode", () => {
  road("a press signs in, and the log floats over all pages", async ({ page, picture }) => {
    await pressLong(page.getByRole("link", { name: "Login" }));
    await page.getByRole("heading", { name: "Fast Logins" }).waitFor();
    await picture("developer-fast-login");
    await page.getByRole("button", { name: /^ben@example.com/ }).click();
    await seeTabs(page);

    await page.getByRole("tab", { name: "Profile" }).click();
    await pressLong(page.getByRole("button", { name: "Settings" }));
    await page.getByRole("dialog", { name: "DevTools Settings" }).waitFor();
    await picture("developer-tools");
    await press(page, "Set all progress as RFR");
    await page.getByText("Due date has been reset.").waitFor();
    await press(page, "OK");
    await toggle(page, "Show floating logs");
    await press(page, "Close");
    await page.getByRole("tab", { name: "Explore" }).click();
    const log = page.getByRole("log");
    await log.getByText("Navigate to").first().waitFor();
    await picture("developer-log");
  });

  road("a few presses sign up", async ({ page, picture }) => {
    await pressLong(page.getByRole("button", { name: "Get Started" }));
    await toggle(page, "Enable all:");
    await picture("developer-fast-signup");
    await press(page, "Start Signup");
    await press(page, "Spanish");
    await page.getByRole("button", { name: /^Beginner/ }).click();
    await page.getByRole("button", { name: /^10 mins a day/ }).click();
    await press(page, "Sign up with email");
    await press(page, "Continue");
    await seeTabs(page);
  });
});
