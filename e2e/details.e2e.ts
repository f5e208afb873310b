import { e2eTest } from "./e2eTest";
import { press, seeTabs, signIn } from "./steps";

e2eTest(
  "offline, pressing a downloaded video tells the learner that it needs the network",
  async (e2e) => {
    const { page, context, screenshot, standin } = e2e;
    await signIn(page, "ben");
    await seeTabs(page);
    await page.getByRole("button", { name: /^See All: All Videos/ }).click();
    await page
      .getByRole("button", { name: /^There.s a Cow in My Bed/ })
      .first()
      .click();
    await page.getByRole("button", { name: "Vocab" }).waitFor();
    await screenshot("details-video");
    // Presses "Quiz" and immediately closes the page: no quiz may open invisibly above the list.
    await page.evaluate(() => {
      const buttons = [...document.querySelectorAll<HTMLElement>("[role=dialog] [role=button]")];
      buttons.find(({ textContent }) => textContent === "Quiz")?.click();
      buttons[0]?.click();
    });
    await page.getByRole("dialog").waitFor({ state: "detached" });
    await page
      .getByRole("button", { name: /^There.s a Cow in My Bed/ })
      .last()
      .click();
    await page.getByRole("button", { name: "Vocab" }).waitFor();
    standin.control.injectFault("content-zip", { kind: "slow", ms: 1500 });
    await press(page, "Download");
    await page.getByRole("progressbar", { name: "Downloading" }).waitFor();
    await screenshot("details-downloading");
    await page.getByRole("img", { name: "Downloaded" }).waitFor();

    await context.setOffline(true);
    await press(page, "Video, Completed");
    await page.getByText(/Qolvera videos require access to YouTube/).waitFor();
    await screenshot("details-offline");
    await press(page, "OK");
    const back = page.getByRole("button", { name: "Back", exact: true });
    await back.dblclick();
    await page.waitForTimeout(500);
    // The list's own back button is still there: the double-click has only closed the details.
    await back.waitFor({ timeout: 1000 });

    await page
      .getByRole("button", { name: /^My Dog Is Good at Maths/ })
      .last()
      .click();
    await press(page, "Play");
    await press(page, "OK");
    // Waits until the player has closed, and the details page has reloaded the item's state.
    await page.waitForTimeout(1000);
    await page.getByRole("button", { name: "Video", exact: true }).waitFor({ timeout: 1000 });
  },
);
