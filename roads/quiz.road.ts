import type { Page } from "playwright-core";
import { road } from "./road";
import { press, seeTabs, signIn } from "./steps";

async function openQuiz(page: Page): Promise<void> {
  await page
    .getByRole("button", { name: /^There.s a Cow in My Bed/ })
    .first()
    .click();
  await page.waitForTimeout(1500);
  const t = Date.now();
  await press(page, "Quiz");
  await page.getByRole("button", { name: "Quit" }).waitFor({ timeout: 15_000 });
  console.log("quiz after", Date.now() - t);
}

road("takes a quiz of a video", async (road) => {
  const { page, picture } = road;
  await signIn(page, "ana");
  await seeTabs(page);
  const t = Date.now();
  await openQuiz(page);
  console.log("opened after", Date.now() - t);
  for (let i = 0; i < 60; i++) {
    const buttons = await page.getByRole("button").allInnerTexts();
    console.log(i, buttons.join(" | ").replaceAll("\n", " "));
    const names = ["Check earned points", "Show definition", "Ok, got it", "Continue", "Check"];
    const next = names.find((name) => buttons.some((text) => text.trim() === name));
    if (buttons.includes("Don't know")) { await picture("quiz-select"); console.log(await page.locator("body").innerText()); break; }
    if (next === "Check earned points") break;
    if (next) await press(page, next);
    else if (i % 2) await press(page, "Don't know");
    else await page.getByRole("button").nth(4).click();
    await page.waitForTimeout(350);
  }
  await picture("quiz-end");
});
