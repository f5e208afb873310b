/*
 * Types into the search and follows its results to the full lists. Text is sent to the focused
 * element and never to a particular field, so the test also fails if the search loses the focus.
 */
import { e2eTest } from "./e2eTest";
import { press, seeTabs, signIn } from "./steps";

e2eTest(
  "the search finds words and videos while the learner types",
  async ({ page, screenshot }) => {
    await signIn(page, "ben");
    await seeTabs(page);
    await page.getByRole("tab", { name: "Search" }).click();
    const heading = (name: string) => page.getByRole("heading", { name, exact: true });
    await page.getByText("Find content by title.").waitFor();
    // The pauses let the page settle before a screenshot; an awaited text may appear earlier than
    // the rest.
    await page.waitForTimeout(500);
    await screenshot("search");

    // The search field has the focus, even after a second press on the tab.
    await page.getByRole("tab", { name: "Search" }).click();
    await page.locator("input:focus").waitFor();
    await page.keyboard.type("xagua");
    await page.getByText('No results for "xagua"').waitFor();
    await screenshot("search-nothing");
    await press(page, "Clear");
    // Typed without another click, so "Clear" must leave the focus in the field.
    await page.keyboard.type("the");
    await heading("Content by grammar / vocab points").waitFor();
    await page.waitForTimeout(1500);
    await screenshot("search-found");

    await press(page, "See all words / phrases");
    await heading("Words / Phrases").last().waitFor();
    await page.waitForTimeout(500);
    await screenshot("search-words");
    await press(page, "Back");
    await page.getByRole("button", { name: "See all content" }).last().click();
    await page.waitForTimeout(1500);
    await screenshot("search-contents");
  },
);
