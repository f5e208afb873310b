/*
 * Looks up words from a playing video and returns to it. The lookup adds the word, "Undo" takes it
 * back, and a second word opened from the first gives two pages to go back through.
 */
import type { Page } from "playwright-core";
import { road } from "./road";
import { press, seeTabs, signIn } from "./steps";

/** From the first page into a playing video, until its sentence about the cat. */
async function watch(page: Page): Promise<void> {
  await seeTabs(page);
  await page
    .getByRole("button", { name: /^There.s a Cow in My Bed/ })
    .first()
    .click();
  await press(page, "Video");
  await page.getByRole("button", { name: "gato", exact: true }).waitFor({ timeout: 20_000 });
}

road("looks up a word of a playing video, takes it back, and goes on watching", async (road) => {
  const { page, picture } = road;
  const heading = (name: string) => page.getByRole("heading", { name, exact: true });
  // Start this wait before the click that plays the sound, as the request could otherwise pass
  // unnoticed. The sound is recognised by its `blob:` address.
  const sound = () => page.waitForEvent("request", (request) => request.url().startsWith("blob:"));
  await signIn(page, "ana");
  await watch(page);
  await press(page, "gato");
  await heading("gato").waitFor();
  await press(page, "Undo");
  await page.getByText("Removed").waitFor();
  await picture("words-lookup");
  await Promise.all([sound(), page.getByRole("button", { name: "Listen" }).first().click()]);

  await page.getByRole("button", { name: "sofá", exact: true }).last().click();
  await heading("sofá").waitFor();
  // Back leads from "sofá" to "gato", and once more to the video, where "Pause" shows that it
  // plays again.
  await press(page, "Back");
  await heading("gato").waitFor();
  await press(page, "Back");
  await page.getByRole("button", { name: "Pause" }).waitFor();
  await picture("words-back");
});
