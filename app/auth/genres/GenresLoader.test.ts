import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin } from "../../../standin/createStandin";
import { startDevice } from "../testing/startDevice";

test("chosen genres are sent to the server and listed separately, and recommended items can be loaded", async () => {
  const standin = await createStandin();
  const device = await startDevice(standin, { keys: new Map() });
  await device.AuthFactory.getLoginManager({
    useTemporaryAuthorizationMethodForAndroid: false,
  }).login("ana@example.com", SAMPLE_PASSWORD);
  await device.AuthFactory.getLoginCompletionManager().finishLogin();
  const loader = device.GenresLoader.getInstance();
  await loader.init();
  const [topic, ...otherTopics] = loader.allTopics;

  const keys = ["format_2", `topic_${topic?.id}`, "topic_3_x", "mood_1"];
  expect(await loader.sendGenresToServer(keys)).toEqual({ topics: [topic?.id], formats: [2] });
  expect(standin.state.accounts.get(11)?.settings.genres).toEqual(keys);
  expect(loader.getSubscribedObjects("topic")).toEqual([topic]);
  expect(loader.getNotSubscribedObjects("topic")).toEqual(otherTopics);

  const recommended = await loader.getRecommendedEntities();
  expect(recommended.map((entity) => entity.getId() > 0)).toContain(true);
  await device.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});
