import type { Locator, Page } from "playwright-core";
import { type E2EContext, e2eTest } from "./e2eTest";
import { expectInViewport, openDetails, press, signIn } from "./steps";

/** Replaces the browser's speech recognition with one that hears what the test says. */
function scriptRecognizer(): void {
  class Recognizer {
    onstart = () => {};
    onend = () => {};
    start() {
      Object.assign(window, { recognizer: this, isListening: true });
      this.onstart();
    }
    stop() {
      Object.assign(window, { isListening: false });
      this.onend();
    }
    abort = this.stop;
  }
  Object.assign(window, { SpeechRecognition: Recognizer });
}

const isListening = (page: Page) =>
  page.waitForFunction(() => (window as unknown as { isListening?: boolean }).isListening);

/** Says `text`, or by default the whole text of the page, which contains the right answer. */
async function say(page: Page, text?: string): Promise<void> {
  await isListening(page);
  await page.evaluate(
    (transcript) => {
      const { recognizer } = window as unknown as {
        recognizer: { onresult(event: { results: unknown }): void };
      };
      const result = Object.assign([{ transcript, confidence: 1 }], { isFinal: true });
      recognizer.onresult({ results: [result] });
    },
    text ?? (await page.locator("body").innerText()),
  );
}

const cantSpeak = (page: Page) => page.getByRole("button", { name: "Can’t speak now" });

/** Skips everything that comes before the next speaking question. */
async function goToSpeaking(page: Page): Promise<void> {
  const speaking = page.getByRole("button", { name: "Tap and speak" });
  const next = page.getByRole("button", {
    name: /^(Don't know|Show definition|Ok, got it|Continue)$/,
  });
  await speaking.or(next).waitFor();
  while (!(await speaking.isVisible())) {
    await next.click();
    await page.waitForTimeout(300);
  }
}

/** Goes to the next speaking question, whose buttons must be visible without scrolling. */
async function seeSpeaking(page: Page): Promise<void> {
  await goToSpeaking(page);
  const speaking = page.getByRole("button", { name: "Tap and speak" });
  await expectInViewport(page, speaking, cantSpeak(page));
}

/** The words of a sentence to compose. They only appear once they have been measured. */
async function findWords(page: Page): Promise<Locator> {
  const words = page
    .getByRole("button")
    .filter({ hasText: /\S/, hasNotText: /^(Quit|Already known|Don't know|Check)$/ });
  await page.getByRole("button", { name: "Don't know" }).waitFor();
  await words.first().waitFor();
  return words;
}

async function startQuiz({ page, context }: E2EContext): Promise<void> {
  await context.grantPermissions(["microphone"]);
  await page.addInitScript(scriptRecognizer);
  await page.reload();
  await signIn(page);
  await openDetails(page, "A Tomato for Work");
  await press(page, "Quiz, Ready for Review");
}

e2eTest("sentences can be spoken or composed, and quitting ends the recording", async (e2e) => {
  const { page, screenshot } = e2e;
  await startQuiz(e2e);

  await goToSpeaking(page);
  await press(page, "Tap and speak");
  await isListening(page);
  // Playing the sentence ends the recording, so that the app doesn't hear itself.
  await press(page, "Listen");
  await press(page, "Tap and speak");
  await say(page, "algo muy diferente");
  await page.getByText("“algo muy diferente”").waitFor();
  await screenshot("quiz-speaking");
  await press(page, "Try again");
  await say(page);
  await page.getByText("That’s correct, good job!").waitFor();
  await press(page, "Continue");

  const words = await findWords(page);
  const last = (await words.count()) - 1;
  await words.first().press("Enter");
  for (let place = 1; place < last; place++) await words.nth(place).click();
  await page.waitForTimeout(500);
  await words.last().dragTo(words.first());
  await page.waitForTimeout(500);
  const edges = await Promise.all([words.last(), words.first()].map((word) => word.boundingBox()));
  expect(edges[0]?.x).toBeLessThan(edges[1]?.x ?? 0);
  await press(page, "Check");
  await page.getByRole("button", { name: "Continue" }).waitFor();
  await screenshot("quiz-compose");
  await press(page, "Continue");

  await goToSpeaking(page);
  await press(page, "Tap and speak");
  await isListening(page);
  await press(page, "Quit");
  await page.getByRole("alertdialog").getByRole("button", { name: "Quit" }).click();
  await page.waitForFunction(() => !(window as unknown as { isListening: boolean }).isListening);
});

e2eTest(
  "in landscape on a tablet, the button to speak is visible before and after each attempt",
  async (e2e) => {
    const { page } = e2e;
    await startQuiz(e2e);
    await seeSpeaking(page);
    await press(page, "Tap and speak");
    const again = page.getByRole("button", { name: "Try again" });
    for (const heard of [`algo ${"muy ".repeat(25)}diferente`, "nada"]) {
      await say(page, heard);
      const verdict = page.getByText(`“${heard}”`);
      await verdict.waitFor();
      await page.waitForTimeout(300);
      await expectInViewport(page, again, verdict);
      await again.click();
    }
  },
  { viewport: { width: 1024, height: 600 } },
);

e2eTest(
  "in landscape on a phone, the words to choose from are beside the answer",
  async (e2e) => {
    const { page } = e2e;
    await startQuiz(e2e);
    await seeSpeaking(page);
    await cantSpeak(page).click();
    await press(page, "Continue");
    const words = await findWords(page);
    await words.first().click();
    await page.waitForTimeout(500);
    const [answer, bank] = await Promise.all(
      [words.first(), words.nth(1)].map((word) => word.boundingBox()),
    );
    expect(answer?.x).toBeLessThan(400);
    expect(bank?.x).toBeGreaterThan(400);
    expect(bank?.y).toBeLessThanOrEqual(answer?.y ?? 0);
  },
  { viewport: { width: 800, height: 360 } },
);
