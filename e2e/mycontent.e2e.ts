/*
 * Checks the lists of the learner's own content: deleting a set offline, deleting a row by a
 * swipe, and the page without any content. `openMyContent` has to follow the sign-in and returns
 * when the heading "Vocabulary" is visible. The first test uses a second browser profile as
 * another device and follows a deletion from the first device through the server to the second.
 */
import type { Page } from "playwright-core";
import type { OwnSet } from "../standin/actions/flashcards";
import { e2eTest } from "./e2eTest";
import { press, seeTabs, signIn } from "./steps";

/**
 * The name becomes the start of a regular expression, so it also finds labels that go on after the
 * name. Characters with a meaning in patterns would have to be escaped.
 */
const cards = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name}`) });

async function openMyContent(page: Page): Promise<void> {
  await seeTabs(page);
  await page.getByRole("tab", { name: "My Content" }).click();
  await page.getByRole("heading", { name: "Vocabulary" }).waitFor();
}

/** Swipes a row to the left with a finger. */
async function swipe(page: Page, name: string): Promise<void> {
  const box = await cards(page, name).last().boundingBox();
  if (!box) throw new Error(`There is no row ${name}`);
  // Playwright's mouse sends no touch events, so they are sent through the DevTools protocol,
  // which needs a browser based on Chromium.
  const client = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...xs: number[]) =>
    client.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: xs.map((x) => ({ x, y: box.y + box.height / 2 })),
    });
  await touch("touchStart", 300);
  // Nine moves of 10 pixels, from x 290 to x 210, take the finger 90 pixels to the left of its
  // start at 300. The final event has no touch points, because the finger has been lifted.
  for (let x = 290; x > 200; x -= 10) await touch("touchMove", x);
  await touch("touchEnd");
}

e2eTest("a set that is deleted offline disappears from another device, too", async (e2e) => {
  const { page, context, standin, screenshot } = e2e;
  // A new context shares no storage with the first one, and it stays online when the first goes
  // offline. `e2eTest` closes just its own context, so this one is closed at the end of the test.
  const tablet = await context.browser()?.newContext({ viewport: { width: 1024, height: 768 } });
  const other = await tablet?.newPage();
  if (!other) throw new Error("There is no other device");
  await other.goto(standin.url);
  await signIn(other, "ben");
  await openMyContent(other);
  await cards(other, "For later").first().waitFor();

  await signIn(page, "ben");
  await openMyContent(page);
  await cards(page, "For later").first().waitFor();
  await screenshot("mycontent");
  await page.waitForTimeout(3000);
  await context.setOffline(true);
  await press(page, "Edit: My Flashcards");
  await press(page, "Delete: For later");
  await screenshot("mycontent-editing");
  await press(page, "Delete");
  await cards(page, "For later").last().waitFor({ state: "hidden" });
  await press(page, "Back");
  await cards(page, "For later").first().waitFor({ state: "hidden" });
  // Waits until the app has tried, and failed, to send the deletion to the server.
  await page.waitForTimeout(1000);
  await context.setOffline(false);

  const ben = standin.accounts.find(({ email }) => email.startsWith("ben"));
  const sets = () => standin.state.ledger<OwnSet>(ben?.id ?? 0, "es-en", "sets").all();
  // A deleted set may be marked with "remove" or be gone from the ledger. Both count as deleted.
  const actionOf = () => sets().find(({ name }) => name === "For later")?.action ?? "remove";
  await expect.poll(actionOf).toBe("remove");
  // The other device is reloaded after the server knows of the deletion; before that, it could
  // still receive the set.
  await other.reload();
  await openMyContent(other);
  // Waiting for a set that remains shows that the list has loaded. In a list that is still empty,
  // "For later" would be hidden as well, and the next check would prove nothing.
  await cards(other, "Words for the kitchen").first().waitFor();
  await cards(other, "For later").first().waitFor({ state: "hidden" });
  await tablet?.close();
});

e2eTest(
  "a favorite deleted from Recently Used stays in Favorites",
  async ({ page, screenshot }) => {
    await signIn(page, "ben");
    await openMyContent(page);
    await page.getByRole("button", { name: /^See All: Recently Used/ }).click();
    await page.getByRole("button", { name: "Edit", exact: true }).waitFor();
    await swipe(page, "A Tomato for Work");
    await page.getByRole("button", { name: "Delete", exact: true }).waitFor();
    await screenshot("mycontent-swipe");
    // The position is read before the click, because the button disappears together with its row.
    const box = await page.getByRole("button", { name: "Delete", exact: true }).boundingBox();
    await press(page, "Delete");
    // A second click in the same place must not delete the next row.
    await page.waitForTimeout(150);
    if (box) await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
    await cards(page, "A Tomato for Work").last().waitFor({ state: "hidden" });
    await press(page, "Back");
    await press(page, "Edit: Favorites");
    // The same item must still be in Favorites, although its row under Recently Used is gone.
    await cards(page, "A Tomato for Work").last().waitFor();
  },
);

e2eTest(
  "if My Content is empty, a button leads to the Explore page",
  async ({ page, screenshot }) => {
    await signIn(page, "ana");
    await openMyContent(page);
    await page.getByText("NO CONTENT").waitFor();
    await screenshot("mycontent-empty");
    await press(page, "Explore");
    await page.getByRole("heading", { name: "Most Recent" }).waitFor();
  },
);
