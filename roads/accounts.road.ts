import { road } from "./road";
import { seeTabs, signIn } from "./steps";

road("a learner signs in and is still in after a reload, online and offline", async (road) => {
  const { page, picture } = road;
  await page.getByText("Learn a language from videos you like").waitFor();
  await picture("welcome");
  await page.getByRole("link", { name: "Login" }).click();
  await page.getByPlaceholder("Your Email").waitFor();
  await page.waitForTimeout(700);
  await picture("login");
  await page.goBack();
  await signIn(page);
  await seeTabs(page);
  await picture("tabs");
  await page.reload();
  await seeTabs(page);
});
