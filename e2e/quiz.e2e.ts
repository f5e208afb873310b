/*
 * Leaves a quiz in several ways and checks that its results still appear, even without a
 * connection. The first half goes back with the browser, the second plays a downloaded lesson
 * offline.
 */
import { e2eTest } from "./e2eTest";
import { openDetails, press, signIn } from "./steps";

const SMALL_PHONE = { width: 360, height: 640 };

e2eTest(
  "a quiz works offline, and shows its results if the learner quits halfway",
  async (e2e) => {
    const { page, context, screenshot } = e2e;
    const see = (name: string) => page.getByRole("button", { name, exact: true }).waitFor();
    await signIn(page, "ana");
    await openDetails(page);
    // A double-click must still lead to a usable quiz.
    await page.getByRole("button", { name: "Quiz" }).dblclick();
    await see("Quit");
    const question = page.getByRole("alertdialog");
    // Going back asks whether to quit, going back again closes the question, and a third time asks
    // once more.
    await page.goBack();
    await question.waitFor();
    await page.goBack();
    await question.waitFor({ state: "detached" });
    await page.goBack();
    await question.getByRole("button", { name: "Quit" }).click();
    await see("Check earned points");
    await press(page, "Back");
    await see("Vocab");

    await press(page, "Download");
    // The connection may be cut only when the download is complete.
    await page.getByRole("img", { name: "Downloaded" }).waitFor();
    await context.setOffline(true);
    await press(page, "Quiz");
    await see("Show definition");
    // Skips the cards that come before the first question.
    const dontKnow = page.getByRole("button", { name: "Don't know" });
    while (!(await dontKnow.isVisible())) {
      await page.getByRole("button", { name: /^(Show definition|Ok, got it)$/ }).click();
      await page.waitForTimeout(300);
    }
    // Chooses the last answer.
    await page.getByRole("button").nth(-2).click();
    await press(page, "Continue");

    await press(page, "Quit");
    // The page has a "Quit" button as well, so the search is limited to the dialog.
    await page.getByRole("alertdialog").getByRole("button", { name: "Quit" }).click();
    await press(page, "Check earned points");
    // Only one question was answered, by a blind choice: 0 of 1 gives 0%, 1 of 1 gives 100%.
    await page.getByText(/^(0|100)% \(/).waitFor();
    await screenshot("quiz-finish");
    await press(page, "Check earned points");
    const streak = await page.getByText("Day Streak").boundingBox();
    const button = await page.getByRole("button", { name: "Start Quiz" }).boundingBox();
    // The lower edge of the text must lie above the button: at 400 with a height of 20, it ends at
    // 420, so the button must start below that.
    expect((streak?.y ?? 0) + (streak?.height ?? 0)).toBeLessThan(button?.y ?? 0);
    await press(page, "Back");
    await see("Vocab");
  },
  { viewport: SMALL_PHONE },
);
