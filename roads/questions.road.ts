import type { Page } from "playwright-core";
import { road } from "./road";
import { press, readAnswer, seeTabs, setSwitches, signIn } from "./steps";

/** Past cards, answers to choose from and sentences, until a word has to be typed. */
async function goToTyping(page: Page): Promise<void> {
  const named = (name: RegExp | string) => page.getByRole("button", { name, exact: true });
  const typing = named(/^Use (Keyboard|Blocks)$/);
  const card = named(/^(Show definition|Ok, got it)$/);
  const unknown = named("Don't know");
  for (;;) {
    await card.or(unknown).waitFor();
    if (await typing.isVisible()) return;
    if (await card.isVisible()) await card.click();
    else {
      const choice = named(await readAnswer(page));
      if (await choice.isVisible()) {
        await choice.click();
        await press(page, "Continue");
      } else await unknown.click();
    }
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
  await press(page, answer.charAt(0));
  await picture("questions-blocks");
  await press(page, "Use Keyboard");
  await page.keyboard.type(answer.slice(1));
  await page.keyboard.press("Enter");
  await page.getByText("Correct!").waitFor();
  await page.waitForTimeout(300);
  await page.keyboard.press("Enter");

  await goToTyping(page);
  const nextAnswer = await readAnswer(page);
  await page.keyboard.type("x");
  await press(page, "Check");
  await picture("questions-wrong");
  // Many people double-click everything: the correction must not be skipped.
  await page.getByRole("button", { name: "Continue" }).dblclick();
  await page.getByText("You wrote: x").waitFor();
  await page.getByRole("textbox").fill(nextAnswer);
  await picture("questions-correction");
});

road(
  "lying on its side, a phone shows the solved question whole",
  async ({ page, picture }) => {
    await startQuiz(page);
    const card = page.getByRole("button", { name: /^(Show definition|Ok, got it)$/ });
    const heading = page.getByRole("heading", { name: "Fill in the blank" });
    await card.first().waitFor();
    while (!(await heading.isVisible())) {
      await card.click();
      await page.waitForTimeout(300);
    }
    const answer = page.getByRole("button", { name: await readAnswer(page), exact: true });
    await answer.click();
    await page.getByText("Correct!").waitFor();
    // The sentence is complete a moment later.
    await answer.waitFor();
    await picture("questions-solved");
    const top = async (text: RegExp | string) =>
      (await page.getByText(text).first().boundingBox())?.y ?? 0;
    expect(await top(/^Hint:/)).toBeGreaterThan(await top("Quit"));
  },
  { viewport: { width: 844, height: 390 } },
);
