/*
 * Takes learners through login, reload, failed downloads and sign-out in a browser. The tests
 * steer the server through `standin.control`, and inject each fault before the step that should
 * meet it. Where data must stay with its owner, they sign in several learners one after another on
 * the same device.
 */
import type { Playlist } from "../standin/actions/playlists";
import { e2eTest } from "./e2eTest";
import {
  expectAboveEdge,
  fillLogin,
  LANDSCAPE,
  logOut,
  openSettings,
  press,
  putIntoNewPlaylist,
  seeTabs,
  signIn,
} from "./steps";

e2eTest(
  "a learner who signs in stays signed in after a reload, even if the server doesn't respond",
  async (e2e) => {
    const { page, screenshot, standin } = e2e;
    await page.getByText("Learn a language from videos you like").waitFor();
    await screenshot("welcome");
    await page.getByRole("link", { name: "Login" }).click();
    await page.getByPlaceholder("Your Email").waitFor();
    await page.waitForTimeout(700);
    await screenshot("login");
    // Slows the download down, so that the progress page stays long enough to be seen and to go
    // back from.
    standin.control.injectFault("database", { kind: "trickle", ms: 1500 });
    await fillLogin(page, "ben");
    await page.getByText("Your journey begins...").first().waitFor();
    await screenshot("login-progress");
    // Going back must not interrupt the login: the progress text is still expected, and then the
    // tabs.
    await page.goBack();
    await page.getByText("Your journey begins...").first().waitFor();
    await seeTabs(page);
    await screenshot("tabs");
    await page.reload();
    await seeTabs(page);
    // With expired access and a silent server, the tabs can only come from what the device has
    // stored.
    standin.control.expire("access");
    standin.control.injectFault("*", { kind: "silent" }, 1000);
    await page.reload();
    await seeTabs(page);
  },
);

e2eTest(
  "a wrong password, an empty response and a broken download each show a helpful message",
  async (e2e) => {
    const { page, screenshot, standin } = e2e;
    await signIn(page, "ana", "wrong");
    await page.getByText("The email or the password is incorrect.").waitFor();
    await screenshot("login-refused");
    await press(page, "OK");
    // The form still holds the wrong password, but an empty response must be reported as a server
    // problem and not as a mistake of the learner's.
    standin.control.injectFault("ordinary-auth", { kind: "empty" });
    await press(page, "Login");
    await page.getByText("We are currently experiencing some server issues").waitFor();
    await press(page, "OK");
    standin.control.injectFault("database", { kind: "cut" }, 2);
    await fillLogin(page, "ana");
    await page.getByRole("button", { name: "Try again" }).waitFor();
    await screenshot("login-broken");
    await press(page, "Back to login");
    // "Try again" has to appear after this second login too, and pressing it must then lead to the
    // tabs.
    await fillLogin(page, "ana");
    await press(page, "Try again");
    await seeTabs(page);
  },
);

e2eTest(
  "in landscape, learners can go back to the login if the first download fails",
  async ({ page, standin }) => {
    standin.control.injectFault("database", { kind: "cut" }, 2);
    await signIn(page, "ana");
    const back = page.getByRole("button", { name: "Back to login" });
    // The button may start outside the low viewport, so it only has to be reachable by scrolling.
    await back.scrollIntoViewIfNeeded();
    await expectAboveEdge(back);
  },
  { viewport: LANDSCAPE },
);

e2eTest(
  "after a sign-out, other learners see their own language and none of the first learner's data",
  async (e2e) => {
    const { page, screenshot } = e2e;
    await signIn(page, "ben");
    await seeTabs(page);
    // Ben's points serve as the marker that must not show up for ana. Waiting for them here proves
    // that the marker is displayed at all.
    await page.getByText("4,420").waitFor();
    await openSettings(page);
    await screenshot("settings");
    await logOut(page);
    await signIn(page, "ana");
    await seeTabs(page);
    // `isVisible` doesn't wait, so points that are drawn late get half a second to appear.
    await page.waitForTimeout(500);
    if (await page.getByText("4,420").isVisible())
      throw new Error("Shows another learner's points");
    await openSettings(page);
    await logOut(page);
    await signIn(page, "diego");
    await seeTabs(page, "Explorar");
  },
);

e2eTest("a playlist created offline isn't lost when another learner signs in", async (e2e) => {
  const { page, context, standin } = e2e;
  // A function, because the ledger is read again at each check. It holds the playlists that the
  // server has for cleo.
  const playlists = () =>
    standin.state
      .ledger<Playlist>(13, "ja-en", "playlists")
      .all()
      .map(({ title }) => title);
  await signIn(page, "cleo");
  await seeTabs(page);
  const video = page.getByRole("button", { name: /^The Empty Cup/ }).first();
  await video.waitFor();
  await page.waitForTimeout(3000);
  await context.setOffline(true);
  await video.click();
  await putIntoNewPlaylist(page, "For the train");
  await openSettings(page);
  await logOut(page);
  // The network only returns after cleo has signed out, so until then the playlist exists on the
  // device alone.
  await context.setOffline(false);

  // Gives ana the same language pair as cleo. With another pair, a playlist leaking to her could
  // go unnoticed.
  Object.assign(standin.state.accounts.get(11) ?? {}, { primaryPair: "ja-en" });
  await signIn(page, "ana");
  await seeTabs(page);
  await page.getByRole("tab", { name: "My Content" }).click();
  // `count` doesn't wait either, so the page must be there before the playlist can be called
  // absent.
  await page.getByRole("heading", { name: "Vocabulary" }).waitFor();
  expect(await page.getByText("For the train").count()).toBe(0);
  await openSettings(page);
  await logOut(page);
  // Ana's session must not have sent the playlist to cleo's account. It goes out once cleo is
  // back.
  expect(playlists()).toEqual([]);

  await signIn(page, "cleo");
  await seeTabs(page);
  await page.getByRole("tab", { name: "My Content" }).click();
  await page.getByText("For the train").first().waitFor();
  expect(playlists()).toEqual(["For the train"]);
});
