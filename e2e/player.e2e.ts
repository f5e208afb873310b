/*
 * Plays videos and audio and checks the player's controls, its captions and what happens when it
 * is left or finished. `startPlaying` opens an item by its title, and `isPlaying` is used after
 * each interruption to show that playback really goes on. Pages that were opened earlier can
 * remain in the document, which is why many steps pick the first, last or second match of a button
 * or text.
 */
import { e2eTest } from "./e2eTest";
import { expectInViewport, isPlaying, jump, leave, press, signIn, startPlaying } from "./steps";

e2eTest(
  "a video lets learners look up words, and leads to a lesson",
  async ({ page, screenshot }) => {
    await signIn(page);
    await startPlaying(page, "The Empty Cup");
    await page.getByText("A large coffee, please. I'm very tired.").waitFor();
    await press(page, "Pause");
    await screenshot("player-video");

    await press(page, "grande, Added");
    await page.getByText("Already Added").waitFor();
    await page.getByRole("button", { name: "Play", exact: true }).first().click();
    const back = page.getByRole("button", { name: "Back", exact: true });
    await page.getByText("A large coffee, please. I'm very tired.").last().waitFor();
    // Holds on to the very element that exists during the first caption. A locator would look for
    // the button again and find a new one.
    const backInFirstCaption = await back.elementHandle();
    await page.getByText("Here you are. One large coffee.").last().waitFor();
    // The next caption is now shown, and the old element must still take a click. If the button
    // were created anew with each caption, a click that begins just before the change would be
    // lost.
    await backInFirstCaption?.click({ timeout: 2000 });
    await page.getByRole("button", { name: "Add to", exact: true }).waitFor();
    await back.click();
    // The video was paused when the word was opened, so it is still paused.
    await page.getByRole("button", { name: "Play", exact: true }).last().click();
    await isPlaying(page);

    await press(page, "Subtitles");
    await page.getByRole("switch", { name: "English" }).click();
    await press(page, "Done");
    await page.getByText("A large coffee, please. I'm very tired.").waitFor({ state: "hidden" });

    // Jumps close to the end, so that the test needn't wait for the whole video.
    await jump(page, 0.97);
    await page.getByText("Well Done!").waitFor();
    // The video's frame is removed at the end, so that the video can't be heard any more.
    expect(page.frames()).toHaveLength(1);
    await press(page, "Watch Lesson");
    await isPlaying(page);
    await jump(page, 0.97);
    // The first "Well Done!" belongs to the video, whose end page is still in the document under
    // the lesson. The second one belongs to the lesson, and going back must remove it.
    await page.getByText("Well Done!").nth(1).waitFor();
    await page.goBack();
    await page.getByText("Well Done!").nth(1).waitFor({ state: "detached" });
    await page.goBack();
    await page.getByRole("button", { name: "Lesson, Completed" }).waitFor();
  },
);

e2eTest(
  "audio pauses after each sentence, and goes on playing offline",
  async ({ page, context, screenshot }) => {
    await signIn(page);
    await startPlaying(page, "The Wrong Number");
    // While the app is left, the audio pauses and the play button appears. After the return it
    // goes on without a click.
    await leave(page, true);
    await page.getByRole("button", { name: "Play", exact: true }).last().waitFor();
    await leave(page, false);
    await isPlaying(page);
    // The connection is cut during playback, so the automatic pause, the next caption and the
    // repetition below must work with what is already loaded.
    await context.setOffline(true);
    await page.getByRole("button", { name: "Continue" }).waitFor();
    await screenshot("player-audio");
    // The right edge of the button is over the arrow to the next caption.
    await page.getByRole("button", { name: "Continue" }).click({ position: { x: 276, y: 30 } });
    await isPlaying(page);
    // The first caption has gone, so the click on "Continue" has moved the audio on.
    await page.getByText("Hello?").waitFor({ state: "hidden" });

    await page.getByRole("button", { name: "Playback speed: 1" }).click();
    await page.getByRole("switch", { name: "Repeat caption" }).click();
    // The player ignores presses on this button for a moment after an automatic pause has ended.
    await page.waitForTimeout(300);
    await press(page, "Pause");
    await page.getByRole("button", { name: "Play", exact: true }).last().click();
    await isPlaying(page);
  },
  { viewport: { width: 360, height: 640 } },
);

e2eTest(
  'in landscape on a phone, long captions are visible above the controls and above "Continue"',
  async ({ page }) => {
    await signIn(page, "cleo");
    // The two items cover both things that can hide a caption: the playback controls of the first,
    // and the button "Continue", which appears when the second pauses after a sentence.
    for (const { title, translation, below } of [
      {
        title: "The Empty Cup",
        translation: "A large coffee, please. I'm very tired.",
        below: page.getByRole("button", { name: "Playback speed: 1" }),
      },
      {
        title: "The Cat Who Became the Boss",
        translation: "Mango was a cat who lived with a woman called Emma.",
        below: page.getByRole("button", { name: "Continue" }),
      },
    ]) {
      await startPlaying(page, title);
      await page.getByText(translation).waitFor();
      // The element below must be on the screen before positions are compared, as "Continue"
      // appears only at a pause.
      await below.waitFor();
      await expectInViewport(page, page.getByText(translation), below);
      // Two steps back are needed to leave the item, so that the next round can start again from
      // the lists.
      await press(page, "Back");
      await press(page, "Back");
    }
  },
  { viewport: { width: 740, height: 360 } },
);
