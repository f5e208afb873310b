import { type E2EContext, e2eTest } from "./e2eTest";
import { press, seeTabs, signIn } from "./steps";

const NETWORKS: Readonly<Record<string, (e2e: E2EContext) => unknown>> = {
  "a good network": () => {},
  "no network": ({ context }) =>
    context.route(/\/api\//, (route) => route.abort("internetdisconnected")),
  // Simulated in the browser: requests left open by the server would use up all connections.
  "a server that never responds": ({ context }) => context.route(/\/api\//, () => {}),
};

for (const [name, meet] of Object.entries(NETWORKS)) {
  e2eTest(`the app starts with ${name}, for signed-in and for new learners`, async (e2e) => {
    const { page } = e2e;
    await signIn(page);
    await seeTabs(page);
    await meet(e2e);

    // Makes the token look expired, so that the app requests a new one when it starts.
    await page.evaluate(() => localStorage.setItem("qolvera/expire_timestamp", "1"));
    await page.reload();
    await seeTabs(page);
    await page.getByRole("tab", { name: "My Content" }).click();
    await page.getByRole("heading", { name: "Vocabulary" }).waitFor();

    await page.evaluate(() => localStorage.clear());
    await page.reload();
    await page.getByRole("link", { name: "Login" }).click();
    await page.getByPlaceholder("Your Email").waitFor();
  });
}

e2eTest("an interrupted sign-in continues at the next start", async ({ page, standin }) => {
  standin.control.injectFault("vocab", { kind: "slow", ms: 2000 }, 2);
  await signIn(page);
  await page.getByText(/Your journey begins\.\.\. \([5-9]\d%\)/).waitFor();
  await page.reload();
  await page.getByText("Your journey begins...").first().waitFor();
  await seeTabs(page);
  await page.getByText("4,420").waitFor();
});

e2eTest("a second window says why it waits, and continues when the first closes", async (e2e) => {
  const { page, context, standin } = e2e;
  await signIn(page);
  await seeTabs(page);
  const second = await context.newPage();
  await second.goto(standin.url);
  await second.getByText("Qolvera is already open in another window.").waitFor();
  await page.close();
  await seeTabs(second);
});

e2eTest("a window that can't store files says so and doesn't start the app", async ({ page }) => {
  await page.addInitScript(() => {
    StorageManager.prototype.getDirectory = () => Promise.reject(new DOMException());
  });
  await page.reload({ waitUntil: "commit" });
  await page.getByText("Qolvera can't store lessons in this window.").waitFor();
  expect(await page.locator("script[src], #root").count()).toBe(0);
});

e2eTest("the database engine loads before the app's code, and is retried once", async (e2e) => {
  const { page, context } = e2e;
  await signIn(page);
  await seeTabs(page);
  let calls = 0;
  const engineAsked = new Promise<void>((resolve) => {
    void context.route(/\.wasm$/, (route) => {
      resolve();
      return ++calls === 1 ? route.abort() : route.continue();
    });
  });
  await context.route(/\/index-/, async (route) => {
    await engineAsked;
    await route.continue();
  });
  await page.reload();
  await seeTabs(page);
  expect(calls).toBe(2);
});

e2eTest("if the browser has deleted the database, it is downloaded again", async (e2e) => {
  const { page, standin } = e2e;
  await signIn(page);
  await seeTabs(page);
  // Leaves the app. Its files stay locked for a moment, so deleting them may take several attempts.
  await page.goto(`${standin.url}/favicon.ico`);
  const dropFiles = () =>
    page.evaluate(async () => {
      const files = await navigator.storage.getDirectory();
      return files.removeEntry("files", { recursive: true }).then(
        () => "dropped",
        (error) => error.name,
      );
    });
  await expect.poll(dropFiles, { timeout: 20_000 }).toBe("dropped");

  standin.control.injectFault("database", { kind: "cut" });
  await page.goto(standin.url);
  await press(page, "Try again");
  await seeTabs(page);
  await page.getByText("4,420").waitFor();
});
