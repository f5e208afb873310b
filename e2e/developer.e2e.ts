/*
 * Drives the tools that developers have inside the app: quick logins and sign-ups, the settings
 * for developers, a floating log and quizzes put together by hand. Several of them open through a
 * long press on an ordinary button. Each test begins with its own page and either signs in or
 * signs up before it uses the rest of the app.
 */
import type { Locator, Page } from "playwright-core";
import { e2eTest } from "./e2eTest";
import { openDetails, press, seeTabs, setSwitches, signIn } from "./steps";

/**
 * `delay` is the time between pressing and releasing the mouse button, so this holds it down for
 * 700 ms.
 */
const pressLong = (target: Locator) => target.click({ delay: 700 });

/**
 * A click flips the switch, so the result depends on its state before. The callers expect it to be
 * off.
 */
const toggle = (page: Page, name: string) => page.getByRole("switch", { name }).click();

/** These tests only run in developer mode: `DEVELOPER_MODE=true npx vitest run e2e/developer`. */
describe.skipIf(process.env.DEVELOPER_MODE !== "true")("in developer mode", () => {
  e2eTest(
    "a long press on Login offers test accounts, and the log floats above all pages",
    async ({ page, screenshot }) => {
      await pressLong(page.getByRole("link", { name: "Login" }));
      await page.getByRole("heading", { name: "Fast Logins" }).waitFor();
      await screenshot("developer-fast-login");
      await page.getByRole("button", { name: /^ben@example.com/ }).click();
      await seeTabs(page);

      await page.getByRole("tab", { name: "Profile" }).click();
      await pressLong(page.getByRole("button", { name: "Settings" }));
      await page.getByRole("dialog", { name: "DevTools Settings" }).waitFor();
      await screenshot("developer-tools");
      await press(page, "Set all progress as RFR");
      await page.getByText("Due date has been reset.").waitFor();
      await press(page, "OK");
      await toggle(page, "Show floating logs");
      await press(page, "Close");
      // Leaves the page where the log was switched on, so the log has to stay visible above
      // another one.
      await page.getByRole("tab", { name: "Explore" }).click();
      const log = page.getByRole("log");
      await log.getByText("Navigate to").first().waitFor();
      await screenshot("developer-log");

      // Drags the log by its text, which must move the log instead of selecting the text.
      const place = await log.boundingBox();
      // `boundingBox` returns null for an element that isn't visible, and the positions below need
      // its numbers.
      if (!place) throw new Error("The log isn't visible");
      await page.mouse.move(place.x + 20, place.y + 6);
      await page.mouse.down();
      // Moves the mouse in 8 steps, because a drag needs move events on its way. The pointer
      // travels 294 pixels down, from 6 to 300 below the log's top edge.
      await page.mouse.move(place.x + 20, place.y + 300, { steps: 8 });
      await page.mouse.up();
      // Asks for more than 100 of the 294 pixels, so the log needn't follow the pointer exactly.
      expect((await log.boundingBox())?.y).toBeGreaterThan(place.y + 100);
    },
  );

  e2eTest("signing up only takes a few presses", async ({ page, screenshot }) => {
    await pressLong(page.getByRole("button", { name: "Get Started" }));
    await toggle(page, "Enable all:");
    await screenshot("developer-fast-signup");
    await press(page, "Start Signup");
    await press(page, "Spanish");
    await page.getByRole("button", { name: /^Beginner/ }).click();
    await page.getByRole("button", { name: /^10 mins a day/ }).click();
    await press(page, "Sign up with email");
    // Nothing has been typed into the form, so the fast sign-up must have supplied what "Continue"
    // needs.
    await press(page, "Continue");
    await seeTabs(page);
  });

  e2eTest(
    "a quiz can be put together by hand and shows its answers",
    async ({ page, screenshot }) => {
      // Set before the quiz starts, where the answer is expected as text.
      await setSwitches(page, { isShowCorrectAnswersInQuiz: true, isQuizAnswerCheatMode: true });
      await signIn(page);
      await openDetails(page);
      await press(page, "Quiz of developers");
      await page.getByRole("button", { name: "WQ5" }).first().click();
      // A locator is resolved anew at each click, so this presses whichever "WQ5" button is first
      // by now.
      await page.getByRole("button", { name: "WQ5" }).first().click();
      await screenshot("developer-quiz-words");
      await page.getByRole("tab", { name: "Captions" }).click();
      await page.getByRole("button", { name: "CQ4" }).first().click();
      await screenshot("developer-quiz-sentences");
      await page.getByRole("tab", { name: "Events" }).click();
      await screenshot("developer-quiz-events");

      await press(page, "Start the quiz");
      await page.getByText("ANSWER: ").waitFor();
      await press(page, "✓");
      await page.waitForTimeout(400);
      await press(page, "Don't know");
      await page.waitForTimeout(400);
      await press(page, "Map");
      // The page where the quiz was put together has "CQ4" labels too, so this takes the last
      // match in the document.
      await page.getByText("CQ4").last().waitFor();
      await screenshot("developer-quiz-map");
      await press(page, "Close");
      await press(page, "✓");
      await page.waitForTimeout(400);
      await press(page, "✓");
      // After the last answer, the tabs for putting a quiz together are back, which shows that the
      // quiz has closed.
      await page.getByRole("tab", { name: "Events" }).waitFor();
    },
  );
});
