/*
 * Drives the app with links in two ways: loading the page with the link in its `link` parameter,
 * or dispatching a `qolvera-link` event to the page that already runs. The roads then look for the
 * route name and the tag in the page's text, or for their absence. They cover content, course and
 * language links, links before sign-in, and links that must have no effect.
 */
import type { Page } from "playwright-core";
import { type Road, road } from "./road";
import { press, seeTabs, signIn } from "./steps";

/** The page is opened by a link, as from a mail. */
const openBy = ({ page, standin }: Road, path: string) =>
  page.goto(`${standin.url}/?link=${encodeURIComponent(`${standin.url}/handle-redirect/${path}`)}`);

/** A link reaches the application while it runs. */
const receive = (page: Page, link: string) =>
  page.evaluate((detail) => void dispatchEvent(new CustomEvent("qolvera-link", { detail })), link);

/**
 * The `s` flag lets `.*` run across line breaks between route and tag. The quotes around the tag
 * keep "content-1" from matching "content-10".
 */
const see = async (page: Page, route: string, tag: string) => {
  await page.getByText(new RegExp(`${route}.*"${tag}"`, "s")).waitFor({ timeout: 20_000 });
};

const seeLanguage = (page: Page, name: string) =>
  page.getByRole("button", { name: `Language: ${name}` }).waitFor({ timeout: 20_000 });

/**
 * An absence can't be waited for, so a player gets one second to appear before the count. Call it
 * only when no earlier player is still open, since that one would count too.
 */
async function seeNoPlayer(page: Page): Promise<void> {
  await page.waitForTimeout(1000);
  if (await page.getByText("PAGE_PLAYER_INDEX").count()) throw new Error("A player has opened");
}

road("links lead to a content, to a set and to the courses, each once", async (road) => {
  const { page, standin } = road;
  await signIn(page);
  await seeTabs(page);
  await openBy(road, "spanish/play/1");
  await see(page, "PAGE_PLAYER_INDEX", "content-1");
  await receive(page, `${standin.url}/handle-redirect/spanish/play/2`);
  await see(page, "PAGE_PLAYER_INDEX", "content-2");
  // The link to the second content came as an event. After the reload neither it nor the first
  // link may open a player again.
  await page.reload();
  await seeTabs(page);
  await seeNoPlayer(page);
  // The path would be a valid one, but the host is not this server's, so nothing may open.
  await receive(page, "https://elsewhere.example/handle-redirect/spanish/play/1");
  await seeNoPlayer(page);
  await openBy(road, "spanish/decks/1001");
  await see(page, "PAGE_CONTENT_INDEX", "flashcard-1001");
  await openBy(road, "spanish/courses/2001");
  await page.getByRole("tab", { name: "Courses", selected: true }).waitFor();
});

road("a link to something newly published brings it along", async (road) => {
  const { page, standin } = road;
  standin.control.edit("es-en", "content", 1, true);
  await signIn(page);
  await seeTabs(page);
  // Comes after the tabs are there, so the app has already started when this edit happens and the
  // link has to fetch it.
  standin.control.edit("es-en", "content", 1);
  await openBy(road, "spanish/play/1");
  await see(page, "PAGE_PLAYER_INDEX", "content-1");
});

road("a link in another language changes the language, once", async (road) => {
  const { page, context, standin } = road;
  await signIn(page);
  await seeTabs(page);
  await openBy(road, "japanese/play/1");
  await see(page, "PAGE_PLAYER_INDEX", "content-1");
  await page.goBack();
  await seeLanguage(page, "Japanese");

  // Without network the change to French must fail as a whole: the message appears, Japanese
  // stays, and no player opens.
  await context.setOffline(true);
  await receive(page, `${standin.url}/handle-redirect/french/play/1`);
  await page.getByText("Error changing language. Please try again.").waitFor({ timeout: 20_000 });
  await press(page, "OK");
  await seeLanguage(page, "Japanese");
  await seeNoPlayer(page);
});

road("a link waits until its learner has signed in", async (road) => {
  const { page } = road;
  await openBy(road, "japanese/play/1");
  await signIn(page);
  await see(page, "PAGE_PLAYER_INDEX", "content-1");
  await page.goBack();
  await seeLanguage(page, "Japanese");
});
