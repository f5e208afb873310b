/*
 * Lets a learner reach the daily goal with points from two devices, then buy a streak freeze.
 * `learnElsewhere` sends points straight to the server while the page is playing a video, so the
 * page has to combine them with its own.
 */
import { SAMPLE_PASSWORD } from "../standin/control/sampleAccounts";
import type { Standin } from "../standin/createStandin";
import { Device } from "../standin/testing/Device";
import { e2eTest } from "./e2eTest";
import { jump, press, signIn, startPlaying } from "./steps";

/** Earns points for today on another device of the learner. */
async function learnElsewhere(standin: Standin, points: number): Promise<void> {
  const other = new Device(standin);
  await other.signIn("ben@example.com", SAMPLE_PASSWORD);
  // The Swedish format is year-month-day. Unlike `toISOString`, it gives the local day, not the
  // one in UTC.
  const date = new Date().toLocaleDateString("sv");
  const row = { points, date, timestamp: 1 };
  // JavaScript counts minutes to the west: two hours east of UTC is -120, which becomes 120.
  const minutesEast = -new Date().getTimezoneOffset();
  await other.call("user-daily-goal", { "client-time-zone": minutesEast, points: [row], date: 0 });
}

e2eTest(
  "watching a video completes the daily goal, and points buy a streak freeze",
  async (e2e) => {
    const { page, screenshot, standin } = e2e;
    await signIn(page);
    await startPlaying(page, "The Empty Cup");
    // Comes before the end of the video, whose 20 points then make 280 for today.
    await learnElsewhere(standin, 260);
    await jump(page, 0.97);
    await page.getByText("+20").waitFor();
    const today = new Date().toLocaleDateString("en", { weekday: "short" });
    await page.getByRole("img", { name: `${today}: goal reached` }).waitFor();
    await page.getByText("Day Streak").waitFor();
    await screenshot("points-goal");
    await press(page, "Back");

    await press(page, "Back");
    await page.getByRole("tab", { name: "Profile" }).click();
    const activate = async () => {
      await page.getByRole("button", { name: /^Activate for/ }).click();
      await press(page, "Activate");
    };
    // Only the first purchase is refused, so the same steps succeed when they are repeated.
    standin.control.injectFault("user-streak-freeze-buy", { kind: "refuse" });
    await activate();
    await page.getByText("We are currently experiencing some server issues").waitFor();
    await press(page, "OK");
    await activate();
    await page.getByText("Active", { exact: true }).waitFor();
    await screenshot("points-profile");
  },
);
