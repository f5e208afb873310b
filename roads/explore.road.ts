/*
 * Walks from the Explore page through its filter to one full list, taking pictures on the way.
 * Fixed pauses come before three of the four pictures, because the element waited for doesn't tell
 * whether the rest of the page has settled.
 */
import { road } from "./road";
import { press, seeTabs, signIn } from "./steps";

road("finds something to watch", async (road) => {
  const { page, picture } = road;
  await signIn(page, "ben");
  await seeTabs(page);
  await page.getByRole("heading", { name: "Most Recent" }).waitFor();
  await page.waitForTimeout(1500);
  await picture("explore");
  await press(page, "Filter");
  await page.getByText("SORT BY").waitFor();
  await picture("explore-filter");
  await press(page, "Advanced 2");
  await press(page, "Completed");
  await press(page, "Done");
  await page.waitForTimeout(700);
  await picture("explore-empty");
  await press(page, "Explore");
  await page.getByRole("button", { name: /See All: Everyday life/ }).click();
  await page.getByRole("radiogroup", { name: "Progress" }).waitFor();
  await page.waitForTimeout(1000);
  await picture("explore-list");
});
