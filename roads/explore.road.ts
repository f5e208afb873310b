import { road } from "./road";
import { seeTabs, signIn } from "./steps";

road("finds something to watch", async (road) => {
  const { page, picture } = road;
  await signIn(page, "ben");
  await seeTabs(page);
  await page.getByRole("heading", { name: "Most Recent" }).waitFor();
  await page.waitForTimeout(1500);
  await picture("explore");
});
