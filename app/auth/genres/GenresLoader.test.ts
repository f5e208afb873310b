/*
 * Signs Ana in against a simulated server, then checks how `GenresLoader` saves, sends and lists
 * genres.
 */
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin } from "../../../standin/createStandin";
import { startApp } from "../testing/startApp";

test("the chosen genres are sent to the server and listed separately from the others", async () => {
  const standin = await createStandin();
  const app = await startApp(standin, { keys: new Map() });
  await app.AuthFactory.getLoginManager({
    useTemporaryAuthorizationMethodForAndroid: false,
  }).login("ana@example.com", SAMPLE_PASSWORD);
  await app.AuthFactory.getLoginCompletionManager().finishLogin();
  const loader = app.GenresLoader.getInstance();
  await loader.init();
  // Topics exist only after `init`. The first is chosen below, and the rest must be listed as not
  // chosen.
  const [topic, ...otherTopics] = loader.allTopics;

  // "topic_3_x" has three parts and "mood_1" is of another kind, so neither yields an ID. The
  // server still gets all four keys unchanged.
  const keys = ["format_2", `topic_${topic?.id}`, "topic_3_x", "mood_1"];
  expect(await loader.sendGenresToServer(keys)).toEqual({ topics: [topic?.id], formats: [2] });
  expect(standin.state.accounts.get(11)?.settings.genres).toEqual(keys);
  expect(loader.getSubscribedObjects("topic")).toEqual([topic]);
  expect(loader.getNotSubscribedObjects("topic")).toEqual(otherTopics);

  const recommended = await loader.getRecommendedEntities();
  expect(recommended.map((entity) => entity.getId() > 0)).toContain(true);
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});
