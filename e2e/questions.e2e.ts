/*
 * Plays through quizzes in a browser to check typed answers, corrections and what fits on small
 * screens. `start` has to come first: it makes questions show their answers, which `readAnswer`
 * reads and `goToTyping` uses to get past everything that isn't typed. The order of questions
 * isn't assumed; loops go on until the wanted kind of question or answer turns up. Tests then
 * measure positions after short pauses, once the page has stopped moving.
 */
import type { Page } from "playwright-core";
import { e2eTest } from "./e2eTest";
import {
  expectInViewport,
  openSettings,
  press,
  readAnswer,
  receive,
  seeTabs,
  setSwitches,
  signIn,
} from "./steps";

/** Answers or skips all questions until a word has to be typed. */
async function goToTyping(
  page: Page,
  typing = page.getByRole("button", { name: /^Use (Keyboard|Blocks)$/ }),
): Promise<void> {
  // Strings must match in full, including the apostrophe: it is curly in "Can’t speak now" but
  // straight in "Don't know".
  const named = (name: RegExp | string) => page.getByRole("button", { name, exact: true });
  const card = named(/^(Show definition|Ok, got it)$/);
  const speaking = named("Can’t speak now");
  const unknown = named("Don't know");
  for (;;) {
    // The `isVisible` calls below don't wait, so one of the three buttons has to be there first. A
    // question to be typed passes too, as it offers "Don't know".
    await card.or(unknown).or(speaking).waitFor();
    // Checked before anything is pressed, so the caller gets the question unanswered.
    if (await typing.isVisible()) return;
    if (await card.isVisible()) await card.click();
    else if (await speaking.isVisible()) {
      await speaking.click();
      await press(page, "Continue");
    } else {
      // If a button bears the answer, it is a choice to tap. Otherwise the question is given up,
      // and the next round deals with the card that may follow.
      const choice = named(await readAnswer(page));
      if (await choice.isVisible()) {
        await choice.click();
        await press(page, "Continue");
      } else await unknown.click();
    }
    // Gives the next page time to replace this one, whose buttons could otherwise be pressed
    // twice.
    await page.waitForTimeout(300);
  }
}

/** Signs in with a developer switch that makes questions show their answers. */
async function start(page: Page): Promise<void> {
  await setSwitches(page, { isShowCorrectAnswersInQuiz: true });
  await signIn(page, "ana");
  await seeTabs(page);
}

/**
 * Expects a page that lists the title. After a visit to the settings, the Explore tab has to be
 * opened first.
 */
async function startQuiz(page: Page, title = /^There.s a Cow in My Bed/): Promise<void> {
  await page.getByRole("button", { name: title }).first().click();
  await press(page, "Quiz");
}

e2eTest("answers can be tapped or typed, and a wrong one has to be typed again", async (e2e) => {
  const { page, screenshot } = e2e;
  await start(page);
  await startQuiz(page);
  await goToTyping(page);
  const answer = await readAnswer(page);
  // The first letter is tapped and the rest typed: for "agua", that is "a" and then "gua". The
  // tapped letter must survive the change to the keyboard.
  await press(page, answer.charAt(0));
  await screenshot("questions-blocks");
  await press(page, "Use Keyboard");
  await page.keyboard.type(answer.slice(1));
  await page.keyboard.press("Enter");
  await page.getByText("Correct!").waitFor();
  await page.waitForTimeout(300);
  await page.keyboard.press("Enter");

  await goToTyping(page);
  // Read before the mistake is made, because the correction below needs it.
  const nextAnswer = await readAnswer(page);
  // Keys go to the element with the focus. The keyboard chosen in the last question must therefore
  // still be in use, with its field focused.
  await page.keyboard.type("x");
  await press(page, "Check");
  await screenshot("questions-wrong");
  // A double-click must not skip the correction: many people double-click everything.
  await page.getByRole("button", { name: "Continue" }).dblclick();
  await page.getByText("You wrote: x").waitFor();
  await page.getByRole("textbox").fill(nextAnswer);
  await screenshot("questions-correction");
});

e2eTest(
  "in landscape on a phone, questions, typed answers and solved questions are fully visible",
  async ({ page, screenshot }) => {
    await start(page);
    await startQuiz(page);
    const card = page.getByRole("button", { name: /^(Show definition|Ok, got it)$/ });
    const heading = page.getByRole("heading", { name: "Fill in the blank" });
    await card.first().waitFor();
    while (!(await heading.isVisible())) {
      await card.click();
      await page.waitForTimeout(300);
    }
    const sentence = page.getByRole("button", { name: "Listen", exact: true });
    const hint = page.getByText(/^Hint:/).first();
    // The name is read once, but the locator is looked up at each use, so it can be awaited again
    // after the click.
    const answer = page.getByRole("button", { name: await readAnswer(page), exact: true });
    await expectInViewport(page, sentence);
    await expectInViewport(page, hint);
    await answer.click();
    await page.getByText("Correct!").waitFor();
    // A moment later, the answer also appears in the sentence.
    await answer.waitFor();
    await screenshot("questions-solved");
    await expectInViewport(page, sentence);
    await expectInViewport(page, hint);

    await press(page, "Continue");
    await goToTyping(page);
    await press(page, "Use Keyboard");
    await page.waitForTimeout(300);
    await expectInViewport(page, page.getByRole("textbox"));
  },
  { viewport: { width: 740, height: 360 } },
);

e2eTest(
  "in landscape on a phone, the tip about a wrong accent is fully visible above a long answer",
  async ({ page, standin }) => {
    await start(page);
    await receive(page, `${standin.url}/handle-redirect/spanish/decks/1010`);
    await press(page, "Quiz");
    await goToTyping(page);
    // Passes over other words until this one is asked, since the tip depends on its accent.
    while ((await readAnswer(page)) !== "ni la más remota idea") {
      await press(page, "Don't know");
      await press(page, "Continue");
      await goToTyping(page);
    }
    await press(page, "Use Keyboard");
    // Spaces are missing too, but the only wrong letter is the "a" in place of "á", so the tip has
    // to be about that one.
    await page.getByRole("textbox").fill("nilamasremotaidea");
    await press(page, "Check");
    const tip = page.getByRole("status").filter({ hasText: "Pay attention to the á" });
    await tip.waitFor();
    await page.waitForTimeout(300);
    await expectInViewport(page, tip);
  },
  { viewport: { width: 740, height: 360 } },
);

async function seeCorrection(page: Page): Promise<void> {
  await page.getByText("You wrote:").waitFor();
  // Waits until the examples below the word have been loaded.
  await page.waitForTimeout(1000);
}

e2eTest(
  "in landscape on a phone, a word to learn is fully visible after it has been typed again",
  async ({ page }) => {
    await start(page);
    await startQuiz(page, /^The Empty Cup/);
    await goToTyping(page);
    // Looks for an answer of several words: it takes up two lines, which shifts the page.
    while (!(await readAnswer(page)).includes(" ")) {
      await press(page, "Don't know");
      await press(page, "Continue");
      await goToTyping(page);
    }
    // Has to be read while the question is still open; it is typed again in the correction.
    const answer = await readAnswer(page);
    await press(page, "Don't know");
    await seeCorrection(page);
    await page.getByRole("textbox").fill(answer);
    // Clicks on an empty part of the page, which closes the keyboard.
    await page.mouse.click(8, 80);
    await page.getByRole("button", { name: "Quit", exact: true }).waitFor();
    await page.waitForTimeout(300);
    const word = page.getByRole("button", { name: "Listen", exact: true }).first();
    await expectInViewport(page, word);
  },
  { viewport: { width: 800, height: 360 } },
);

e2eTest(
  "in landscape on a tablet, the correction scrolls to its text field when it is pressed",
  async ({ page }) => {
    await start(page);
    await openSettings(page);
    await press(page, "Question Types");
    // A click flips a switch, so the result depends on how the account starts out.
    for (const name of ["Type question 1", "Type question 2"])
      await page.getByRole("switch", { name }).first().click();
    await press(page, "Back");
    await press(page, "Done");
    await page.getByRole("tab", { name: "Explore" }).click();
    await startQuiz(page);
    const field = page.getByRole("textbox");
    // Here the text field itself marks a question to be typed, instead of the button that changes
    // between keyboard and blocks.
    await goToTyping(page, field);
    await press(page, "Don't know");
    await seeCorrection(page);
    await page.mouse.move(200, 400);
    // Moves the page away from the field, so that pressing the field has to bring it back.
    await page.mouse.wheel(0, 2000);
    await field.click();
    await page.waitForTimeout(300);
    await expectInViewport(page, field);
  },
  { viewport: { width: 1024, height: 768 } },
);
