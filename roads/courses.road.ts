import { road } from "./road";
import { seeTabs, signIn } from "./steps";

road("sees the courses of the level and how far each of them is", async ({ page, picture }) => {
  await signIn(page, "ben");
  await seeTabs(page);
  await page.getByRole("tab", { name: "Courses" }).click();
  await page.getByText("Unit 1").waitFor();
  await page.waitForTimeout(1500);
  await picture("courses");
});
