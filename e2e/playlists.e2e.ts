/*
 * Drives the app in a browser and follows playlists from their creation to playback. Tests open a
 * playlist with `openPlaylist` and read its order with `itemsOn`, so two devices can be compared
 * by their lists of labels. The first test also watches the server's ledger: the second device has
 * its own storage and can get the playlist only from there, so the upload has to arrive before
 * that device signs in.
 */
import type { Page } from "playwright-core";
import type { Playlist } from "../standin/actions/playlists";
import { e2eTest } from "./e2eTest";
import {
  expectInViewport,
  isPlaying,
  jump,
  press,
  putIntoNewPlaylist,
  seeTabs,
  signIn,
} from "./steps";

/**
 * The dot accepts whichever apostrophe the title is written with.
 */
const VIDEO = /^There.s a Cow in My Bed/;
const SET = /^Grandma says/;

/**
 * Playwright refuses to click a locator that matches several buttons, hence `first()`.
 */
const cell = (page: Page, name: RegExp) => page.getByRole("button", { name }).first();

async function openPlaylist(page: Page, name: RegExp): Promise<void> {
  await seeTabs(page);
  await page.getByRole("tab", { name: "My Content" }).click();
  await cell(page, name).click();
  await page.getByRole("button", { name: "Edit" }).waitFor();
}

/** The labels of the playlist's items, from top to bottom. */
const itemsOn = async (page: Page) => {
  // Each half keeps its own `^`, so buttons such as "Play" or "Edit" don't count as items.
  const items = page.getByRole("button", { name: new RegExp(`${VIDEO.source}|${SET.source}`) });
  // `evaluateAll` doesn't wait: without this line, a page still being drawn would give an empty
  // list.
  await items.first().waitFor();
  return items.evaluateAll((buttons) => buttons.map((button) => button.ariaLabel));
};

e2eTest("a playlist created offline appears on another device in the same order", async (e2e) => {
  const { page, context, standin, screenshot } = e2e;
  await signIn(page, "ana");
  await seeTabs(page);
  await cell(page, VIDEO).waitFor();
  // Whatever the app still has to load must arrive now, before the connection is cut.
  await page.waitForTimeout(3000);
  await context.setOffline(true);
  await cell(page, VIDEO).click();
  await putIntoNewPlaylist(page, "For the train");
  // `isVisible` answers at once, so this scrolls on until the set has been drawn.
  while (!(await cell(page, SET).isVisible())) await page.mouse.wheel(0, 2000);
  await cell(page, SET).click();
  await press(page, "Add to playlist");
  await press(page, "For the train");
  await page.getByRole("button", { name: "For the train", pressed: true }).waitFor();
  await press(page, "Done");
  await press(page, "Back");
  await openPlaylist(page, /^For the train/);
  const made = await itemsOn(page);
  await context.setOffline(false);
  const ana = standin.accounts.find(({ email }) => email.startsWith("ana"));
  // A function, so that each poll reads the ledger again.
  const known = () => standin.state.ledger<Playlist>(ana?.id ?? 0, "es-en", "playlists").all();
  await expect.poll(() => known()[0]?.items.length).toBe(2);

  const tablet = await context.browser()?.newContext({ viewport: { width: 1024, height: 768 } });
  const other = await tablet?.newPage();
  if (!other) throw new Error("There is no other device");
  await other.goto(standin.url);
  await signIn(other, "ana");
  await openPlaylist(other, /^For the train/);
  expect(await itemsOn(other)).toEqual(made);
  // Equal lists could still both be in the wrong order, so the order of adding is checked too.
  expect(made[0]).toMatch(VIDEO);
  expect(made[1]).toMatch(SET);
  await press(other, "Play");
  await isPlaying(other);
  await tablet?.close();

  // The playlist's open page still works, although the server has given the playlist another id.
  await press(page, "Edit");
  // The first button belongs to the top item, which is `VIDEO` according to `made[0]`.
  await page.getByRole("button", { name: "Delete" }).first().click();
  await page.getByText("Delete", { exact: true }).click();
  await cell(page, VIDEO).waitFor({ state: "hidden" });
  await expect.poll(() => known()[0]?.items.length).toBe(1);
  await screenshot("playlists-set");
});

e2eTest("a playlist can be filtered, and plays item after item", async ({ page, screenshot }) => {
  await signIn(page, "ben");
  await openPlaylist(page, /^On the train/);
  await page.getByRole("radio", { name: "Review" }).click();
  await page.getByRole("radio", { name: "Flashcard" }).click();
  await page.getByText("NO CONTENT").waitFor();
  await screenshot("playlists-empty");
  // "All" exists in more than one group of filters: `first()` undoes "Review", and `last()`
  // further down undoes "Audio", which brings the video back.
  await page.getByRole("radio", { name: "All" }).first().click();
  await page.getByRole("radio", { name: "Audio" }).click();
  await cell(page, VIDEO).waitFor({ state: "hidden" });
  await page.getByRole("radio", { name: "All" }).last().click();
  await cell(page, VIDEO).waitFor();
  await screenshot("playlists");
  await press(page, "Play");
  await isPlaying(page);
  await jump(page, 0.97);
  await page.getByRole("button", { name: "Watch Lesson" }).waitFor();
  await press(page, "Back");
  await page.getByRole("heading", { name: "On the train" }).waitFor();
  // This filter removes "The Empty Cup", so playback now has to follow the shortened list.
  await page.getByRole("radio", { name: "Learn" }).click();
  await cell(page, /^The Empty Cup/).waitFor({ state: "hidden" });
  await press(page, "Play");
  await isPlaying(page);
  await jump(page, 0.97);
  await page.getByRole("button", { name: /The Wrong Number Makes Soup/ }).click();
  await isPlaying(page);
  await press(page, "Back");
  await page.getByText("Well Done!").waitFor();
  await press(page, "Back");
  await page.getByRole("heading", { name: "On the train" }).waitFor();
});

e2eTest(
  "in landscape on a phone, an empty playlist scrolls to its button",
  async ({ page }) => {
    await signIn(page, "ben");
    await openPlaylist(page, /^On the train/);
    await page.getByRole("radio", { name: "Review" }).click();
    await page.getByRole("radio", { name: "Flashcard" }).click();
    await page.getByText("NO CONTENT").waitFor();
    // The wheel acts on whatever is under the pointer, so the pointer first moves over the page:
    // 370 is half of the width of 740.
    await page.mouse.move(370, 220);
    await page.mouse.wheel(0, 500);
    await page.waitForTimeout(300);
    const tabs = page.getByRole("tab", { name: "My Content" });
    await expectInViewport(page, page.getByRole("button", { name: "Explore" }), tabs);
  },
  { viewport: { width: 740, height: 360 } },
);
