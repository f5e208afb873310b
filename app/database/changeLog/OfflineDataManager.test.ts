import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { installDatabase } from "../testing/installDatabase";
import { OfflineDataManager, OfflineTrackType } from "./OfflineDataManager";

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("edits that nobody waits for keep their order: each date is later than the one before", async () => {
  await installDatabase();
  await CurrentDatabase.get();
  const log = new OfflineDataManager();
  await Promise.all(
    [true, false, true].map((isAdd) =>
      log.track(OfflineTrackType.FAVORITE, { id: 5, type: "content", isAdd }),
    ),
  );
  const flags = await CurrentDatabase.getColumn<number>(
    "SELECT flag FROM QVOfflineList GROUP BY date ORDER BY date",
  );
  expect(flags).toEqual([1, 0, 1]);
});
