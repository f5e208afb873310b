import type { Locator, Page } from "playwright-core";
import { SAMPLE_PASSWORD } from "../standin/control/sampleAccounts";

export const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).click();

/** Signs in from the welcome page. "ana" is a new learner, "ben" has data of every kind. */
export async function signIn(page: Page, name = "ben", password = SAMPLE_PASSWORD): Promise<void> {
  await page.getByRole("link", { name: "Login" }).click();
  await fillLogin(page, name, password);
}

export async function fillLogin(page: Page, name: string, password = SAMPLE_PASSWORD) {
  await page.getByPlaceholder("Your Email").fill(`${name}@example.com`);
  await page.getByPlaceholder("Password").fill(password);
  await press(page, "Login");
}

/** Waits for the tabs, which appear once the learner is signed in. */
export const seeTabs = (page: Page, name = "Explore") => page.getByRole("tab", { name }).waitFor();

export async function openSettings(page: Page): Promise<void> {
  await page.getByRole("tab", { name: "Profile" }).click();
  await press(page, "Settings");
  await page.getByRole("button", { name: "Log Out" }).waitFor();
}

export async function logOut(page: Page): Promise<void> {
  await press(page, "Log Out");
  await page.getByText("Learn a language from videos you like").waitFor();
}

/** Sends a link to the running app. */
export const receive = (page: Page, link: string) =>
  page.evaluate((detail) => void dispatchEvent(new CustomEvent("qolvera-link", { detail })), link);

export const isPlaying = (page: Page) =>
  page.getByRole("button", { name: "Pause", exact: true }).last().waitFor();

/** Opens the details of a video or audio from the Explore page. */
export async function openDetails(page: Page, title = "There.s a Cow in My Bed"): Promise<void> {
  await seeTabs(page);
  await page
    .getByRole("button", { name: new RegExp(`^${title}`) })
    .first()
    .click();
}

/** Plays a video or audio from the Explore page. */
export async function startPlaying(page: Page, title: string): Promise<void> {
  await openDetails(page, title);
  await press(page, "Play");
  await isPlaying(page);
}

/** Adds an item to a new playlist from its details page, then closes this page. */
export async function putIntoNewPlaylist(page: Page, title: string): Promise<void> {
  await press(page, "Add to playlist");
  await press(page, "New Playlist");
  await page.getByRole("textbox").last().fill(title);
  await page.keyboard.press("Enter");
  await page.getByRole("button", { name: title, pressed: true }).waitFor();
  await press(page, "Done");
  await press(page, "Back");
}

/** Simulates that the learner switches to another app (`isAway`) or comes back. */
export const leave = (page: Page, isAway: boolean) =>
  page.evaluate((hidden) => {
    Object.defineProperty(document, "hidden", { configurable: true, value: hidden });
    document.dispatchEvent(new Event("visibilitychange"));
  }, isAway);

/** Taps the slider at a share of its length, once the length of the video or lesson is known. */
export async function jump(page: Page, share: number): Promise<void> {
  const timeLeft = page.getByText(/^\d\d:\d\d$/).last();
  await expect.poll(() => timeLeft.textContent()).not.toBe("00:00");
  const box = await page.getByRole("slider").boundingBox();
  if (box) await page.mouse.click(box.x + box.width * share, box.y + box.height / 2);
}

/** Sets switches of the developer tools, such as the one for `readAnswer`. */
export async function setSwitches(page: Page, state: Record<string, boolean>): Promise<void> {
  await page.evaluate(
    (switches) => {
      localStorage.setItem("qolvera/app-dev-tools", JSON.stringify(JSON.stringify(switches)));
    },
    { state, version: 0 },
  );
  await page.reload();
}

/** The correct answer, which questions show with the switch `isShowCorrectAnswersInQuiz`. */
export const readAnswer = async (page: Page) =>
  ((await page.getByText("ANSWER: ").textContent()) ?? "").replace("ANSWER: ", "");

const mainButton = (page: Page) => page.getByRole("button", { name: /^(Don't know|Continue)$/ });

/** The window of a phone in landscape. */
export const LANDSCAPE = { width: 915, height: 412 };

/** Checks that `target` isn't below the bottom edge of a phone in landscape. */
export async function expectAboveEdge(target: Locator): Promise<void> {
  const box = await target.boundingBox();
  expect(box && box.y + box.height).toBeLessThanOrEqual(LANDSCAPE.height);
}

/** Checks that `target` is fully visible between the header, if there is one, and `below`. */
export async function expectInViewport(page: Page, target: Locator, below = mainButton(page)) {
  const boxOf = async (one: Locator) => {
    const { y = 0, height = 0 } = (await one.boundingBox()) ?? {};
    return { top: y, bottom: y + height };
  };
  const quit = page.getByRole("button", { name: "Quit", exact: true });
  const header = (await quit.isVisible()) ? await boxOf(quit) : { bottom: 0 };
  const { top, bottom } = await boxOf(target);
  expect(top).toBeGreaterThanOrEqual(header.bottom);
  expect(bottom).toBeLessThanOrEqual((await boxOf(below)).top);
}
