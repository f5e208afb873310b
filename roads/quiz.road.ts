/*
 * Opens a quiz and goes back at once, then downloads the content and takes the quiz offline until
 * the first question. Giving up that question brings a card again; quitting after it leads to the
 * summary and back to the content.
 */
import { road } from "./road";
import { press, seeTabs, signIn } from "./steps";

road("answers a quiz without network, and leaves it half way", async (road) => {
  const { page, context, picture } = road;
  const see = (name: string) => page.getByRole("button", { name, exact: true }).waitFor();
  await signIn(page, "ana");
  await seeTabs(page);
  await page
    .getByRole("button", { name: /^There.s a Cow in My Bed/ })
    .first()
    .click();
  await press(page, "Quiz");
  await see("Quit");
  await page.goBack();
  await see("Vocab");

  // The network may go only after the "Downloaded" image shows, since the quiz then has to run
  // from what is on the device.
  await press(page, "Download");
  await page.getByRole("img", { name: "Downloaded" }).waitFor();
  await context.setOffline(true);
  await press(page, "Quiz");
  await see("Show definition");
  // Cards come before the first question.
  const dontKnow = page.getByRole("button", { name: "Don't know" });
  while (!(await dontKnow.isVisible())) {
    await page.getByRole("button", { name: /^(Show definition|Ok, got it)$/ }).click();
    await page.waitForTimeout(300);
  }
  await dontKnow.click();
  await see("Show definition");

  await press(page, "Quit");
  // Searching within the dialog avoids the page's own "Quit" button, which has the same name.
  await page.getByRole("alertdialog").getByRole("button", { name: "Quit" }).click();
  await press(page, "Check earned points");
  await page.getByText(/^Here you’ll see a summary/).waitFor();
  await picture("quiz-finish");
  await press(page, "Back");
  await see("Vocab");
});
