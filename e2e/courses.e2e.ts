/*
 * Opens the Courses tab as a signed-in learner and takes a screenshot 1.5 seconds after the first
 * unit appears.
 */
import { e2eTest } from "./e2eTest";
import { seeTabs, signIn } from "./steps";

e2eTest("the Courses tab shows the units of a course", async ({ page, screenshot }) => {
  await signIn(page, "ben");
  await seeTabs(page);
  await page.getByRole("tab", { name: "Courses" }).click();
  await page.getByText("Unit 1").waitFor();
  await page.waitForTimeout(1500);
  await screenshot("courses");
});
