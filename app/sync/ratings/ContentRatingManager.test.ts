import { createStandin, type Standin } from "../../../standin/createStandin";
import { signInBusyLearner } from "../../auth/testing/signInBusyLearner";
import type { App } from "../../auth/testing/startApp";

let standin: Standin;
let app: App;

beforeAll(async () => {
  standin = await createStandin();
  app = await signInBusyLearner(standin);
});
afterAll(async () => {
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

test("the learner's own rating is kept when the catalog contains a new average rating", async () => {
  const { ContentRatingManager } = await import("./ContentRatingManager");
  const { RatingSaver } = await import("./RatingSaver");
  const { DatabaseToolsFactory } = await import("@/database/DatabaseToolsFactory");
  const { RatingStore } = await import("@/core/stores/RatingStore");
  const ratings = new ContentRatingManager();
  const id = await app.CurrentDatabase.getValue<number>("SELECT min(pk) FROM QVContent");
  await ratings.rate(`content-${id}`, 4, "Muy bien");
  expect(RatingStore.getState().rating[`content-${id}`]?.rated).toBe(4);
  // Has just the fields that the saver reads, hence the cast.
  const browse = [{ id, rating: 2.5, rating_count: 9 }] as never;
  await new RatingSaver(await DatabaseToolsFactory.getInserter()).saveContentFromServerList(browse);
  // The catalog's row contains neither stars nor a comment. Both must survive beside the new
  // average, which shows that the existing row was updated.
  expect(await ratings.getEntityRating(`content-${id}`)).toMatchObject({
    rated: 4,
    comment: "Muy bien",
    average: 2.5,
    count: 9,
  });
});

test("a rating is saved on the device even if the database was closed during the request", async () => {
  const { ContentRatingManager } = await import("./ContentRatingManager");
  const { fakeHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/fetchTransport");
  // Lets the real request finish, then closes the database before the answer reaches `rate`.
  // Saving therefore has to open it again.
  fakeHttp(async (...call) => {
    const response = await send(...call);
    await app.DatabaseFactory.forceCloseDatabase();
    return response;
  });
  const ratings = new ContentRatingManager();
  await ratings.rate("content-2", 5);
  fakeHttp();
  expect(await ratings.getEntityRating("content-2")).toMatchObject({ rated: 5 });
});

// The first tag fails the check of the type. The second has an accepted type, but "first" gives no
// ID.
test.each([
  ["the vocabulary", "vocab-1", "Incorrect entity type."],
  ["a course with an invalid ID", "course-first", "Incorrect entity ID."],
])("%s can't be rated", async (_name, tag, reason) => {
  const { ContentRatingManager } = await import("./ContentRatingManager");
  // If `rate` sent a request, it would meet this refusal and not fail with the expected text. So
  // the test also shows that the tag is checked beforehand.
  standin.control.injectFault("rate-content", { kind: "refuse", status: 500 }, 1);
  // `toBe` fits because `rate` throws plain strings, not `Error` objects.
  await expect(new ContentRatingManager().rate(tag, 5)).rejects.toBe(reason);
});
