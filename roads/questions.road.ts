/*
 * Takes quizzes up to the questions where a word is typed, then checks typing, correcting and the
 * layout on a low screen. `startQuiz` turns on the switch that shows the answers and opens the
 * quiz; `goToTyping` relies on those answers to get past the exercises before. `expectInSight`
 * compares the places of elements on the page.
 */
import type { Locator, Page } from "playwright-core";
import { road } from "./road";
import { press, readAnswer, seeTabs, setSwitches, signIn } from "./steps";

/** Past cards, words to say, answers to choose from and sentences, until a word has to be typed. */
async function goToTyping(page: Page): Promise<void> {
  // `exact` has an effect on the plain strings alone; the regular expressions need their own `^`
  // and `$`.
  const named = (name: RegExp | string) => page.getByRole("button", { name, exact: true });
  const typing = named(/^Use (Keyboard|Blocks)$/);
  const card = named(/^(Show definition|Ok, got it)$/);
  const speaking = named("Can’t speak now");
  const unknown = named("Don't know");
  // The order of the checks matters. A typing question has a "Don't know" button too, so without
  // the first check it would be taken for a question with choices and be given up.
  for (;;) {
    await card.or(unknown).or(speaking).waitFor();
    if (await typing.isVisible()) return;
    if (await card.isVisible()) await card.click();
    else if (await speaking.isVisible()) {
      await speaking.click();
      await press(page, "Continue");
    } else {
      // If the answer is the name of a visible button, this is a choice. Otherwise, as with a
      // sentence to build, "Don't know" leads on without a "Continue".
      const choice = named(await readAnswer(page));
      if (await choice.isVisible()) {
        await choice.click();
        await press(page, "Continue");
      } else await unknown.click();
    }
    // Gives the next exercise time to replace this one, or the loop would look at the old buttons
    // again.
    await page.waitForTimeout(300);
  }
}

/** It tells the answers. */
async function startQuiz(page: Page): Promise<void> {
  await setSwitches(page, { isShowCorrectAnswersInQuiz: true });
  await signIn(page, "ana");
  await seeTabs(page);
  await page
    .getByRole("button", { name: /^There.s a Cow in My Bed/ })
    .first()
    .click();
  await press(page, "Quiz");
}

road("answers by touch and keyboard, and writes a wrong answer once more", async (road) => {
  const { page, picture } = road;
  await startQuiz(page);
  await goToTyping(page);
  const answer = await readAnswer(page);
  // Enters the first letter as a block and the rest by keyboard. For "gato" that is "g", then
  // "ato": the letter must survive the change of input.
  await press(page, answer.charAt(0));
  await picture("questions-blocks");
  await press(page, "Use Keyboard");
  await page.keyboard.type(answer.slice(1));
  await page.keyboard.press("Enter");
  await page.getByText("Correct!").waitFor();
  await page.waitForTimeout(300);
  await page.keyboard.press("Enter");

  await goToTyping(page);
  // Read before the wrong answer is given, because the correction further down needs it.
  const nextAnswer = await readAnswer(page);
  await page.keyboard.type("x");
  await press(page, "Check");
  await picture("questions-wrong");
  // Many people double-click everything: the correction must not be skipped.
  await page.getByRole("button", { name: "Continue" }).dblclick();
  // Still visible only if the second click of the double-click did not carry on past the
  // correction.
  await page.getByText("You wrote: x").waitFor();
  await page.getByRole("textbox").fill(nextAnswer);
  await picture("questions-correction");
});

/** Between the header, which an open keyboard may hide, and the main button. */
async function expectInSight(page: Page, target: Locator, button: string): Promise<void> {
  const boxOf = async (one: Locator) => {
    const { y = 0, height = 0 } = (await one.boundingBox()) ?? {};
    return { top: y, bottom: y + height };
  };
  const quit = page.getByRole("button", { name: "Quit", exact: true });
  // With the header hidden, the upper limit is the edge of the screen, 0. A target at y 60 with
  // height 40 reaches from 60 to 100: it passes if "Quit" ends at 60 or higher up and the main
  // button starts at 100 or further down.
  const header = (await quit.isVisible()) ? await boxOf(quit) : { bottom: 0 };
  const { top, bottom } = await boxOf(target);
  expect(top).toBeGreaterThanOrEqual(header.bottom);
  expect(bottom).toBeLessThanOrEqual((await boxOf(page.getByRole("button", { name: button }))).top);
}

road(
  "lying on its side, a phone shows the question, what is typed, and the solved question whole",
  async ({ page, picture }) => {
    await startQuiz(page);
    const card = page.getByRole("button", { name: /^(Show definition|Ok, got it)$/ });
    const heading = page.getByRole("heading", { name: "Fill in the blank" });
    await card.first().waitFor();
    // Cards come first; each click turns or closes one, until the first question appears.
    while (!(await heading.isVisible())) {
      await card.click();
      await page.waitForTimeout(300);
    }
    const sentence = page.getByRole("button", { name: "Listen", exact: true });
    const hint = page.getByText(/^Hint:/).first();
    // Locators search anew at each use. This one first finds the choice to click and later the
    // same word within the solved sentence.
    const answer = page.getByRole("button", { name: await readAnswer(page), exact: true });
    await expectInSight(page, sentence, "Don't know");
    await expectInSight(page, hint, "Don't know");
    await answer.click();
    await page.getByText("Correct!").waitFor();
    // The sentence is complete a moment later.
    await answer.waitFor();
    await picture("questions-solved");
    await expectInSight(page, sentence, "Continue");
    await expectInSight(page, hint, "Continue");

    // `goToTyping` doesn't know a solved question, so that has to be left first.
    await press(page, "Continue");
    await goToTyping(page);
    await press(page, "Use Keyboard");
    await page.waitForTimeout(300);
    await expectInSight(page, page.getByRole("textbox"), "Don't know");
  },
  { viewport: { width: 740, height: 360 } },
);
