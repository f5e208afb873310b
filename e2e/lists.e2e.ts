/*
 * Starts from the details of a video and checks what a learner can do there: rate it, add it to a
 * playlist, and add one of its words to a flashcard set. `openVideo` waits for the button "Vocab",
 * so the tests begin when the details are on the screen. Success is read from accessible states,
 * such as a checked star or a pressed list button.
 */
import type { Page } from "playwright-core";
import { e2eTest } from "./e2eTest";
import { openDetails, press, signIn } from "./steps";

async function openVideo(page: Page): Promise<void> {
  await openDetails(page);
  await page.getByRole("button", { name: "Vocab" }).waitFor();
}

e2eTest("a video can be rated, and a rejected rating shows an error", async (e2e) => {
  const { page, standin, screenshot } = e2e;
  await signIn(page, "ana");
  await openVideo(page);
  await press(page, "Rate");
  await page.getByRole("radio", { name: "4 of 5 stars" }).click();
  await page.getByRole("textbox").last().fill("Muy bien");
  await screenshot("rating");
  // The fault applies once, so the first "Send" fails and the second one succeeds.
  standin.control.injectFault("rate-content", { kind: "refuse", status: 500 }, 1);
  await press(page, "Send");
  await page.getByText(/The server refuses this/).waitFor();
  await press(page, "OK");
  await press(page, "Rate");
  // After the error, the stars and the text must still be there, so that the learner needn't enter
  // them again.
  await page.getByRole("radio", { name: "4 of 5 stars", checked: true }).waitFor();
  expect(await page.getByRole("textbox").last().inputValue()).toBe("Muy bien");
  await page.getByRole("radio", { name: "3 of 5 stars" }).click();
  await press(page, "Send");
  await page.getByRole("button", { name: "Send" }).waitFor({ state: "hidden" });
  await press(page, "Rate, 3 of 5 stars");
  await page.getByRole("radio", { name: "3 of 5 stars", checked: true }).waitFor();
  await page.keyboard.press("Escape");
  await page.getByRole("button", { name: "Vocab" }).waitFor();
});

e2eTest("a video can be added to a new playlist offline", async (e2e) => {
  const { page, context, screenshot } = e2e;
  await signIn(page, "ana");
  await openVideo(page);
  // Gives the app time to finish its loading before the connection is cut.
  await page.waitForTimeout(3000);
  await context.setOffline(true);
  await press(page, "Add to playlist");
  await press(page, "New Playlist");
  // Without a name, the playlist can't be saved. Going back leaves the name empty and creates
  // nothing, so the next step starts again with "New Playlist".
  await page.getByRole("button", { name: "Save", disabled: true }).waitFor();
  await screenshot("lists-name");
  await page.goBack();
  await press(page, "New Playlist");
  await page.getByRole("textbox").last().fill("For the train");
  await page.keyboard.press("Enter");
  // The new playlist is already pressed: creating it here also adds the video to it.
  await page.getByRole("button", { name: "For the train", pressed: true }).waitFor();
  await press(page, "Favorites");
  await page.getByRole("button", { name: "Favorites", pressed: true }).waitFor();
  await screenshot("lists-add-to");
  await press(page, "Done");
});

e2eTest("a word can be added to a new flashcard set", async (e2e) => {
  const { page, screenshot } = e2e;
  await signIn(page, "ana");
  await openVideo(page);
  await press(page, "Vocab");
  await page.getByRole("button", { name: "vaca" }).click();
  await press(page, "Add to");
  await press(page, "New Flashcard Set");
  await page.getByRole("textbox").last().fill("Animals");
  await press(page, "Save");
  // As with playlists, the word is in the new set without another click.
  await page.getByRole("button", { name: "Animals", pressed: true }).waitFor();
  await screenshot("lists-word");
  await press(page, "Done");
  await page.getByRole("heading", { name: "vaca", exact: true }).waitFor();
});
