/*
 * Runs the senders for opened items and tabs against a fake HTTP layer and checks the requests
 * that come out. The fake handler stores each event's name and body in one list, which is emptied
 * before each test. Since events go out in the background, the tests wait for a request or give an
 * unwanted one time to appear.
 */
import { PAGES } from "@/core/routes/PAGES";
import { ContentFilterSorting } from "@/core/shared/contentFilters";
import { fakeHttp } from "@/platform/http/index.node";
import { fakeSecureConfig } from "@/platform/secureConfig/index.node";
import { RecombeeEventSender } from "./RecombeeEventSender";
import { ScreenViewingEventSender } from "./ScreenViewingEventSender";

let sent: object[] = [];

beforeAll(() => {
  fakeSecureConfig({ API_DOMAIN_PRODUCTION: "example.org" });
  fakeHttp(async (url, { body }) => {
    // The event's name travels in the query parameter "action" and its data in the JSON body. Both
    // are merged into one object to compare.
    const event = new URL(url).searchParams.get("action");
    sent.push({ event, ...JSON.parse(String(body)) });
    return { status: 200, headers: {}, bytes: new Uint8Array() };
  });
});
beforeEach(() => {
  sent = [];
});
afterAll(() => {
  fakeHttp();
  fakeSecureConfig();
});

/** Waits for the event, because events are sent in the background. */
const sentSoon = () => vi.waitFor(() => expect(sent).toHaveLength(1)).then(() => sent[0]);
const nothingSent = async () => {
  // Without this pause, the list would be checked before a background request could have reached
  // the fake handler, and the check would prove nothing.
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(sent).toEqual([]);
};

const { RECOMMENDED, TITLE } = ContentFilterSorting;

// Each row gives the screen, the sorting, whether the visit is direct and the expected ID. The
// later rows differ from the first in one condition each, so each shows that this condition alone
// suppresses the ID.
test.each([
  [
    "a recommended item reports the recommendation",
    PAGES.EXPLORE.INDEX,
    RECOMMENDED,
    false,
    "list-1",
  ],
  [
    "an item from a sorted list reports no recommendation",
    PAGES.EXPLORE.INDEX,
    TITLE,
    false,
    undefined,
  ],
  [
    "an item from another tab reports no recommendation",
    PAGES.MY_CONTENT.INDEX,
    RECOMMENDED,
    false,
    undefined,
  ],
  [
    "an item from a link reports no recommendation",
    PAGES.EXPLORE.INDEX,
    RECOMMENDED,
    true,
    undefined,
  ],
])("opening %s", async (_what, screen, sorting, isDirectVisit, recommId) => {
  const sender = RecombeeEventSender.getInstance();
  // The ID is stored in every case, so its absence from a request can't come from an empty
  // storage.
  sender.setRecommId("list-1");
  sender.setScreen(screen);
  sender.setSortingFilter(sorting);
  await sender.send("course-12", isDirectVisit);
  // The tag "course-12" is split into the ID 12 and the type, which the server calls "playlist".
  // toEqual treats an undefined property like a missing one, so the rows without a recommendation
  // match a body that has no recommId.
  expect(await sentSoon()).toEqual({
    event: "event/content-detail-screen-viewed",
    platform: 4,
    entity_id: 12,
    entity_type: "playlist",
    direct_visit: isDirectVisit,
    recommId,
  });
});

test("opening the vocabulary isn't reported", async () => {
  // The vocabulary has no name among the reported types, so send returns before it makes a
  // request.
  await RecombeeEventSender.getInstance().send("vocab-0");
  await nothingSent();
});

test("opening the Courses tab is only reported if there is a course for the learner's level", async () => {
  // Only level 1 has a course here. Level 2 therefore tests the missing course, and the profile
  // route tests a screen without an event, although its level has one.
  const courses = { getParentCourseId: async (level: number) => (level === 1 ? 31 : undefined) };
  const sender = new ScreenViewingEventSender(courses);
  await sender.send(PAGES.COURSES.INDEX, 2);
  await sender.send(PAGES.PROFILE, 1);
  await nothingSent();
  await sender.send(PAGES.COURSES.INDEX, 1);
  expect(await sentSoon()).toMatchObject({ event: "event/course-viewed", courseId: 31 });
});
