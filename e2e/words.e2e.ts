import type { Page } from "playwright-core";
import { e2eTest } from "./e2eTest";
import { isPlaying, leave, press, seeTabs, signIn } from "./steps";

/** Plays a video from the Explore page until the sentence with this word. */
async function watch(page: Page, title: RegExp, word: string): Promise<void> {
  await seeTabs(page);
  await page.getByRole("button", { name: title }).first().click();
  await press(page, "Video");
  // Waits longer than usual, because the word may only come in the middle of the video.
  await page.getByRole("button", { name: word, exact: true }).waitFor({ timeout: 60_000 });
}

e2eTest("a word can be looked up and removed again while a video plays", async (e2e) => {
  const { page, screenshot } = e2e;
  const heading = (name: string) => page.getByRole("heading", { name, exact: true });
  const sound = () => page.waitForEvent("request", (request) => request.url().startsWith("blob:"));
  await signIn(page, "ana");
  await watch(page, /^There.s a Cow in My Bed/, "gato");
  await press(page, "gato");
  await heading("gato").waitFor();
  await press(page, "Undo");
  await page.getByText("Removed").waitFor();
  await screenshot("words-lookup");
  await Promise.all([sound(), page.getByRole("button", { name: "Listen" }).first().click()]);

  await press(page, "Add to");
  await press(page, "My Vocab");
  await page.getByRole("button", { name: "My Vocab", pressed: true }).waitFor();
  await press(page, "Done");
  await page.getByText("Removed").waitFor({ state: "detached" });

  await page.getByRole("button", { name: "sofá", exact: true }).last().click();
  await heading("sofá").waitFor();
  await press(page, "Back");
  await heading("gato").waitFor();
  await press(page, "Back");
  await page.getByRole("button", { name: "Pause" }).waitFor();
  await page.getByRole("img", { name: "Added words: 0" }).waitFor();
  await screenshot("words-back");
});

e2eTest("a word's meaning can be chosen offline", async (e2e) => {
  const { page, context, screenshot } = e2e;
  await signIn(page, "ana");
  await watch(page, /^The Empty Cup/, "a");
  await context.setOffline(true);
  await press(page, "a");
  await page.getByText("(not translated)").waitFor();
  await screenshot("words-tooltip");
  await page.getByText("at", { exact: true }).click();
  await page.getByRole("heading", { name: "a", exact: true }).waitFor();
  await page.getByText("Server issue.").waitFor();
  await screenshot("words-offline");
  await press(page, "Back");
  await page.getByText("(not translated)").waitFor();
  await page.keyboard.press("Escape");
  await page.getByText("(not translated)").waitFor({ state: "hidden" });
  await page.getByRole("button", { name: "Pause" }).waitFor();
});

e2eTest(
  "the sentences of a word are repeated, and the other words in them can be looked up",
  async (e2e) => {
    const { page, screenshot } = e2e;
    await signIn(page);
    await seeTabs(page);
    await page.getByRole("tab", { name: "Search" }).click();
    await page.getByPlaceholder("Search").fill("sé");
    await page.getByText("(I) know").first().click();
    await page.getByRole("button", { name: "Play" }).first().click();
    await page.getByRole("button", { name: "Playback speed: 1" }).click();

    // The sentence is repeated, so the test can't miss its word.
    const word = page.getByRole("button", { name: "a", exact: true }).last();
    const meanings = page.getByText("(not translated)");
    await word.click();
    await meanings.waitFor();
    await screenshot("words-sentences");
    await leave(page, true);
    await leave(page, false);
    await page.keyboard.press("Escape");
    await meanings.waitFor({ state: "detached" });
    await isPlaying(page);
    await word.click();
    await meanings.waitFor();
    await page.goBack();
    await meanings.waitFor({ state: "detached" });
    await page.getByText("I don't know where Mum is.").last().waitFor();
    await page.getByRole("button", { name: "Playback speed: 0.75" }).waitFor();
  },
);
