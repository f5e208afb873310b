/*
 * Drives the Explore page as the learner "ben": its scroll position, its topics and filters, and
 * its lists when pictures can't be loaded. Each test signs in and waits for the tabs before it
 * touches the page. Scrolling is measured through the y of a heading's bounding box, which is
 * relative to the viewport, so the same y before and after a list was open means that the page
 * hasn't moved.
 */
import type { Page } from "playwright-core";
import { e2eTest } from "./e2eTest";
import { press, seeTabs, signIn } from "./steps";

const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });

/** The vertical position of a section on the screen. */
const placeOf = async (page: Page, section: string) =>
  (await heading(page, section).boundingBox())?.y ?? 0;

e2eTest("the Explore page keeps its scroll position while a list is open", async (e2e) => {
  const { page, screenshot } = e2e;
  await signIn(page, "ben");
  await seeTabs(page);
  await heading(page, "Most Recent").waitFor();
  await page.waitForTimeout(1500);
  await screenshot("explore");
  const third = page.getByRole("button", { name: /^A Tomato for Work/ }).first();
  // Drags 260 pixels to the left, from x 300 to x 40, in five moves instead of one jump. The card
  // must then start left of x 200 on a screen that is 390 pixels wide.
  await page.mouse.move(300, 160);
  await page.mouse.down();
  await page.mouse.move(40, 160, { steps: 5 });
  await page.mouse.up();
  expect((await third.boundingBox())?.x).toBeLessThan(200);
  await page.mouse.wheel(0, 300);
  await page.waitForTimeout(500);
  // The place is read after the scrolling has had time to settle, because it is compared later to
  // within half a pixel.
  const place = await placeOf(page, "Food and Cuisine");
  const seeAll = page.getByRole("button", { name: /See All: Food and Cuisine/ });
  await seeAll.click();
  await page.getByRole("radio", { name: "Learn" }).click();
  await page.getByText("%").first().waitFor();
  await page.waitForTimeout(500);
  await screenshot("explore-list");
  await page.getByRole("radio", { name: "All" }).click();
  await press(page, "Back");
  expect(await placeOf(page, "Food and Cuisine")).toBeCloseTo(place, 0);
  // For learners who use the keyboard, the focus returns to the button that opened the list.
  expect(await seeAll.evaluate((button) => button === document.activeElement)).toBe(true);
  // `isVisible` answers at once and doesn't ask whether the heading is inside the viewport, so the
  // loop ends as soon as the heading has been rendered.
  while (!(await heading(page, "All Flashcards").isVisible())) await page.mouse.wheel(0, 2000);
  await page.getByRole("tab", { name: "Explore" }).click();
  // Above the screen the heading has a negative y, and without a box `placeOf` returns 0, so a
  // positive value proves that the page is back near its top.
  await expect.poll(() => placeOf(page, "Most Recent")).toBeGreaterThan(0);
});

e2eTest("a chosen topic comes first, and filters limit the lists", async ({ page, screenshot }) => {
  await signIn(page, "ben");
  await seeTabs(page);
  await press(page, "Filter");
  await page.getByText("SORT BY").waitFor();
  await screenshot("explore-filter");
  await press(page, "Science and Tech");
  await press(page, "Done");
  await heading(page, "Science and Tech").waitFor();
  // `nth` counts from 0, so the chosen topic must be the second heading of the page.
  expect(await page.getByRole("heading").nth(1).textContent()).toBe("Science and Tech");
  await press(page, "Filter");
  await press(page, "Advanced 2");
  await press(page, "Completed");
  await press(page, "Done");
  await page.getByText("NO CONTENT").waitFor();
  await press(page, "Explore");
  await heading(page, "Most Recent").waitFor();
});

e2eTest(
  "lists can be used even if all pictures fail to load",
  async ({ page, screenshot, standin }) => {
    standin.control.injectFault("get-poster", { kind: "refuse" }, 9999);
    await signIn(page, "ben");
    await seeTabs(page);
    await page.getByRole("button", { name: /See All: Everyday life/ }).click();
    await page.getByText("%").first().waitFor();
    await page.waitForTimeout(1500);
    await screenshot("explore-without-pictures");
  },
);
