import type { Page } from "playwright-core";
import type { Standin } from "../standin/createStandin";
import { e2eTest } from "./e2eTest";
import { press, readAnswer, setSwitches, signIn } from "./steps";

const BEN = 12;
const DAY = 86_400_000;

/** Deletes the learner's answers from the server, except those to `count` words that are due. */
function keepDueWords({ state }: Standin, count: number): void {
  const answers = state.ledger<{ entity_type: string; entity_id: number; due: number }>(
    BEN,
    "es-en",
    "fluency",
  );
  const isDueWord = ({ entity_type, due }: { entity_type: string; due: number }) =>
    entity_type === "word" && due < state.now();
  const kept = answers.all().filter(isDueWord).slice(0, count);
  for (const answer of answers.all()) {
    if (!kept.includes(answer)) answers.delete(`${answer.entity_type} ${answer.entity_id}`);
  }
}

async function answerRight(page: Page): Promise<void> {
  await press(page, await readAnswer(page));
  await press(page, "Continue");
}

/** Goes through the two pages of results to the page with the points. */
async function seeResults(page: Page, accuracy: string): Promise<void> {
  await page.getByRole("button", { name: "Check earned points" }).dblclick();
  await page.getByText(accuracy).last().waitFor();
  await press(page, "Check earned points");
}

e2eTest("words can be reviewed even if the server fails", async ({ page, standin }) => {
  await setSwitches(page, { isShowCorrectAnswersInQuiz: true });
  keepDueWords(standin, 2);
  await signIn(page);
  await page.getByRole("tab", { name: "My Content" }).click();
  await press(page, "Ready for Review, 0 Captions • 2 Words");
  await page.getByText("2 Words").waitFor();
  standin.control.injectFault("*", { kind: "refuse", status: 500 }, 9999);

  await press(page, "Quiz, Ready for Review");
  await answerRight(page);
  await press(page, "Don't know");
  await press(page, "Show definition");
  await page.waitForTimeout(1000);
  await press(page, "Ok, got it");
  await seeResults(page, "100% (1 / 1)");

  // The word that the learner didn't know is still due.
  await press(page, "Start Quiz");
  await answerRight(page);
  await seeResults(page, "100% (1 / 1)");
  await press(page, "Done");
  await page.getByText("0 Words").waitFor();

  // A month later, both words are due again, even if the app has been open all the time.
  await page.clock.setSystemTime(Date.now() + 30 * DAY);
  await press(page, "Back");
  await page.getByRole("button", { name: "Ready for Review, 0 Captions • 2 Words" }).waitFor();
});
