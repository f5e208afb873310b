/*
 * Goes through signing up and replacing a password as a new learner would, page by page. `begin`
 * leads to the choice of language, `answerQuestions` to the email address, and `enterEmail` and
 * `enterPassword` finish the account; they have to run in this order. Afterwards the tests compare
 * the server's account with the answers. Failures are caused on the way, and each must leave the
 * learner on a page where the same step can be repeated.
 */
import type { Page } from "playwright-core";
import { e2eTest } from "./e2eTest";
import { press, receive, seeTabs } from "./steps";

const PASSWORD = "learn123";

/**
 * Headings tell the pages apart, while "Continue" is found on many of them.
 */
const see = (page: Page, heading: string) =>
  page.getByRole("heading", { name: heading, exact: true }).waitFor();
/** Presses the card whose text begins with `start`. */
const choose = (page: Page, start: string) =>
  page.getByRole("button", { name: new RegExp(`^${start}`) }).click();

/**
 * Runs inside the page, so it can use only the page's globals. The film must fill the window
 * exactly: in a window of 800 × 600, a film of 800 × 450 fails. Without a film, the width is
 * undefined and the result is false.
 */
const isBehindFilm = () => {
  const film = document.querySelector("video")?.getBoundingClientRect();
  return film?.width === innerWidth && film.height === innerHeight;
};

async function begin(page: Page): Promise<void> {
  await press(page, "Get Started");
  const skip = page.getByRole("button", { name: "Skip & Sign Up" });
  expect(await skip.evaluate(isBehindFilm)).toBe(true);
  await skip.click();
  await see(page, "I want to learn…");
}

/** Answers all questions that come before the email address. */
async function answerQuestions(page: Page, language: string, level: string): Promise<void> {
  await press(page, language);
  await see(page, "Welcome to Qolvera");
  await press(page, "Continue");
  // The answers from here on return in the account: this one as a `daily_goal` of 1000, and the
  // time 19:30 below as "07:30PM".
  await choose(page, "10 mins a day");
  await page.getByText("stay on track!").waitFor();
  await press(page, "Continue");
  await see(page, "Get a daily reminder to meet your goal");
  await press(page, "Continue");
  await page.getByLabel("Time of the reminder").fill("19:30");
  await press(page, "Continue");
  await press(page, "Travel");
  await see(page, `Do you already know any ${language}?`);
  // "Beginner" is stored as level 1, "Intermediate" as level 3.
  await choose(page, level);
  await see(page, level);
  await press(page, "Continue");
  await press(page, "25 - 34");
  await see(page, "Great!");
  await press(page, "Continue");
  await press(page, "Web search");
  for (const heading of ["Thanks!", "You're almost there! Soon you can...", "Look up", "Learn"]) {
    // Without waiting for the new heading, "Continue" could be pressed twice on the same page.
    await see(page, heading);
    await press(page, "Continue");
  }
}

/**
 * Doesn't wait for a result, because it also serves for addresses that are refused.
 */
async function enterEmail(page: Page, email: string): Promise<void> {
  await page.getByPlaceholder("Enter your email").fill(email);
  await press(page, "Sign up with email");
}

async function enterPassword(page: Page, password = PASSWORD): Promise<void> {
  await page.getByPlaceholder("Password").fill(password);
  await press(page, "Continue");
}

e2eTest("a beginner signs up for Spanish, and the server receives every answer", async (e2e) => {
  const { page, screenshot, standin } = e2e;
  await begin(page);
  await screenshot("signup-languages");
  await answerQuestions(page, "Spanish", "Beginner");
  await enterEmail(page, "eva@example.com");
  await screenshot("signup-password");
  await enterPassword(page);
  await seeTabs(page);
  // The name comes from the part of the address before the "@".
  expect(standin.state.accounts.withEmail("eva@example.com")).toMatchObject({
    username: "eva",
    primaryPair: "es-en",
    settings: {
      daily_goal: 1000,
      language_level: 1,
      reminders: { daily_practice: "07:30PM" },
      marketing: {
        why_learning_language: "c5115ff1-cafb-4dd2-9725-4185746025cb",
        how_old: "688c3bc4-f6f4-4577-b789-f9327281837a",
        how_did_you_hear: "3e90e0f1-1406-4344-8ac6-e0af2dcc6689",
      },
    },
  });
  // The session must outlast a reload, without another login.
  await page.reload();
  await seeTabs(page);
});

e2eTest(
  "a sign-up in Japanese shows download progress and sets the page's language",
  async (e2e) => {
    const { page, screenshot, standin } = e2e;
    await begin(page);
    await press(page, "More");
    // Has to be set before the language is pressed, which starts the download. Slowed down, it
    // shows its progress long enough to be seen.
    standin.control.injectFault("database", { kind: "trickle", ms: 4000 });
    await press(page, "英語");
    await page
      .getByRole("status")
      .getByText(/\(\d+%\)/)
      .waitFor();
    await screenshot("signup-download");
    await see(page, "Qolveraへようこそ");
    await page.locator("html[lang=ja]").waitFor();
  },
);

e2eTest(
  "a sign-up succeeds in spite of errors, and lets the learner pick genres and a video",
  async (e2e) => {
    const { page, context, screenshot, standin } = e2e;
    await begin(page);
    // Choosing a language needs the connection. After the error, `answerQuestions` presses the
    // language again.
    await context.setOffline(true);
    await press(page, "Japanese");
    await page.getByText("Please check your Internet connection.").waitFor();
    await press(page, "OK");
    await context.setOffline(false);
    await answerQuestions(page, "Japanese", "Intermediate");

    await enterEmail(page, "ana@example.com");
    await page.getByText("already registered with Qolvera").waitFor();
    await context.setOffline(true);
    await enterEmail(page, "eva@example.com");
    await page.getByText("We are currently experiencing some server issues").waitFor();
    await context.setOffline(false);
    // The address is still in the field after the error, so pressing the button is enough.
    await press(page, "Sign up with email");
    await enterPassword(page, "short");
    await page.getByText("your password is too short").waitFor();
    standin.control.injectFault("token", { kind: "lost" }, 2);
    await enterPassword(page);
    await page.getByText("We are currently experiencing some server issues").waitFor();
    // Removes whatever is left of the two faults, so that the next attempt gets through with the
    // password already entered.
    standin.control.faults.clear();
    await press(page, "Continue");

    await see(page, "Pick your favorites genres");
    // Going back must not leave this page: the genres are still expected on the next line.
    await page.goBack();
    await page.getByRole("checkbox", { name: "Music Videos" }).press("Space");
    await screenshot("signup-genres");
    // Also runs inside the page. It compares only widths, and without a fade it returns false.
    const isUnderWholeFade = (button: Element) => {
      const fade = document.querySelector("linearGradient")?.closest("svg");
      return fade?.getBoundingClientRect().width === button.getBoundingClientRect().width;
    };
    const button = page.getByRole("button", { name: "Continue", exact: true });
    expect(await button.evaluate(isUnderWholeFade)).toBe(true);
    await press(page, "Continue");
    await see(page, "Pick a video to get started");
    const video = page
      .getByRole("button")
      .filter({ hasText: /Beginner|Intermediate/ })
      .first();
    await video.waitFor();
    await screenshot("signup-video");
    await video.click();
    await page.getByRole("slider").waitFor();
    // "Music Videos" is stored as "format_2".
    expect(standin.state.accounts.withEmail("eva@example.com")).toMatchObject({
      primaryPair: "ja-en",
      settings: { language_level: 3, genres: ["format_2"], preset_step: -1 },
    });
  },
);

e2eTest("a forgotten password can be replaced through the link in an email", async (e2e) => {
  const { page, screenshot } = e2e;
  // The server prints its mails to the console of this process, where the test can read them. Any
  // other output would be counted as a mail below.
  const mails = vi.spyOn(console, "log");
  await page.getByRole("link", { name: "Login" }).press("Enter");
  await page.getByRole("link", { name: "Forgot password?" }).press("Enter");
  const email = page.getByRole("textbox", { name: "Your Email" });
  await email.fill("ana");
  await press(page, "Continue");
  await page.getByText("It seems this email address is invalid.").waitFor();
  await email.fill("ben@example.com");
  await press(page, "Continue");
  await see(page, "Check your email");
  await screenshot("password-mail");
  await page.getByRole("link", { name: "click here to resend the email" }).click();
  // One mail for the request and one for sending it again. Waiting for both makes the last call
  // the newest mail.
  await vi.waitFor(() => expect(mails).toHaveBeenCalledTimes(2));

  // Takes the first link in the mail, up to the next space.
  const link = /http\S+/.exec(mails.mock.lastCall?.join() ?? "")?.[0] ?? "";
  // Replaces everything from "code=" on, so the page opens with a code that doesn't fit the mail.
  await page.goto(link.replace(/code=.*/, "code=outdated"));
  // Opening the real link may add a second page with the same fields; `last()` then means the
  // newer one.
  const password = page.getByPlaceholder("New Password").last();
  await password.fill("too early");
  await receive(page, link);
  // An empty field shows that the real link has replaced the form in which "too early" was typed.
  await expect.poll(() => password.inputValue()).toBe("");
  const confirmed = page.getByPlaceholder("Re-enter Password").last();
  await password.fill("better than before");
  await confirmed.fill("better");
  await page.getByText("Passwords do not match.").waitFor();
  await confirmed.fill("better than before");
  await screenshot("password-new");
  await press(page, "Continue");
  await seeTabs(page);
  await page.getByText("4,420").waitFor();
});
