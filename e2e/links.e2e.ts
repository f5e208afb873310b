/*
 * Opens the app through links to items, sets and courses, and checks where the learner arrives. A
 * link comes in by one of two ways: `openBy` loads the app anew with the link in its address,
 * while `receive` hands it to the page that is already open. The player is recognized by the first
 * sentence of the item, and the language by the name of its button.
 */
import type { Page } from "playwright-core";
import { type E2EContext, e2eTest } from "./e2eTest";
import { press, receive, seeTabs, signIn } from "./steps";

/** Opens the app through a link, as from an email. */
const openBy = ({ page, standin }: E2EContext, path: string) =>
  page.goto(`${standin.url}/?link=${encodeURIComponent(`${standin.url}/handle-redirect/${path}`)}`);

/** The first sentence of each item that the links open. */
const FIRST_SENTENCES = {
  coffee: "Good morning! What would you like?",
  phone: "Hi, Tom! Why are you late?",
};

const seePlayer = (page: Page, content: keyof typeof FIRST_SENTENCES) =>
  page.getByText(FIRST_SENTENCES[content]).waitFor();

const seeLanguage = (page: Page, name: string) =>
  page.getByRole("button", { name: `Language: ${name}` }).waitFor();

async function seeNoPlayer(page: Page): Promise<void> {
  await page.waitForTimeout(1000);
  // `count` doesn't wait, so the second before it gives a player the time to open. The slider
  // stands for the player here.
  if (await page.getByRole("slider").count()) throw new Error("A player has opened");
}

e2eTest("links open an item, a set or the courses, but not again after a reload", async (e2e) => {
  const { page, standin } = e2e;
  await signIn(page);
  await seeTabs(page);
  await openBy(e2e, "spanish/play/1");
  await seePlayer(page, "coffee");
  await receive(page, `${standin.url}/handle-redirect/spanish/play/2`);
  await seePlayer(page, "phone");
  await page.reload();
  await seeTabs(page);
  await seeNoPlayer(page);
  // The path is valid, but the host isn't the app's own server, so the link must have no effect.
  await receive(page, "https://elsewhere.example/handle-redirect/spanish/play/1");
  await seeNoPlayer(page);
  await openBy(e2e, "spanish/decks/1001");
  await page.getByRole("button", { name: "Add to playlist" }).waitFor();
  await openBy(e2e, "spanish/courses/2001");
  await page.getByRole("tab", { name: "Courses", selected: true }).waitFor();
});

e2eTest("a link to a newly published item loads the item first", async (e2e) => {
  const { page, standin } = e2e;
  standin.control.edit("es-en", "content", 1, true);
  await signIn(page);
  await seeTabs(page);
  // The item changes on the server after the app has loaded its data, so the app has to fetch the
  // change before it can play the item.
  standin.control.edit("es-en", "content", 1);
  await openBy(e2e, "spanish/play/1");
  await seePlayer(page, "coffee");
});

e2eTest("a link switches to its language, or changes nothing if that fails", async (e2e) => {
  const { page, context, standin } = e2e;
  await signIn(page);
  await seeTabs(page);
  await openBy(e2e, "japanese/play/1");
  await seePlayer(page, "coffee");
  await page.goBack();
  await seeLanguage(page, "Japanese");

  await context.setOffline(true);
  // Offline, the page couldn't be loaded again, so the link is handed to the running app. French
  // hasn't been downloaded, and the switch must fail without opening a player in the old language.
  await receive(page, `${standin.url}/handle-redirect/french/play/1`);
  await page.getByText("Error changing language. Please try again.").waitFor();
  await press(page, "OK");
  await seeLanguage(page, "Japanese");
  await seeNoPlayer(page);
});

e2eTest("a link waits until the learner has signed in", async (e2e) => {
  const { page } = e2e;
  await openBy(e2e, "japanese/play/1");
  // The link is opened before anyone has signed in, so it has to survive the sign-in and then
  // still switch the language.
  await signIn(page);
  await seePlayer(page, "coffee");
  await page.goBack();
  await seeLanguage(page, "Japanese");
});
