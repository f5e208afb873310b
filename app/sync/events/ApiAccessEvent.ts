/*
 * Turns learner activity into requests whose path is "event/" plus an event name and whose
 * parameters carry the event's data. The static methods keep no state: they choose the names and
 * hand everything to one function that starts the request at once. They return its promise, so the
 * caller decides whether to wait and has to handle a failure.
 */
import type { ApiParams } from "@/api/ApiParams";
import { accessRequest } from "../requests/accessRequest";
import type { EventEntityData } from "./EventSenderHelper";

const send = (event: string, params: ApiParams) => accessRequest(`event/${event}`, params).run();

/** The parameter for the recommendation list that led the learner to an item, if there was one. */
const from = (recommId: string | undefined) => (recommId ? { recommId } : {});

/** Reports to the server what the learner looks at and learns. The responses are ignored. */
export class ApiAccessEvent {
  static sendEventContentDetailScreenViewed(
    entity: EventEntityData,
    recommId?: string,
    direct_visit = false,
  ) {
    // Without a recommendation, or with an empty ID, the first spread adds nothing, so the
    // parameters have no recommId key at all.
    return send("content-detail-screen-viewed", { ...from(recommId), ...entity, direct_visit });
  }

  static sendEventCourseTabView(courseId: number) {
    return send("course-viewed", { courseId });
  }

  static sendEventExploreTabView(section: string) {
    return send("explore-viewed", { section });
  }

  static sendEventMyContentTabView(section: string) {
    return send("my-content-viewed", { section });
  }

  static sendEventContentThumbnailViewed(
    batch: readonly EventEntityData[],
    section: string,
    direct_visit = false,
  ) {
    return send("content-thumbnail-viewed", { batch, section, direct_visit });
  }

  static sendEventContentPortionConsumed(entity_id: number, portion: number, recommId?: string) {
    return send("content-portion-consumed", { portion, entity_id, ...from(recommId) });
  }

  static sendEventContent100Learned(params: ApiParams) {
    return send("content-100-learned", params);
  }

  static sendEventContent20SecondsConsumed(params: ApiParams) {
    return send("content-20-seconds-consumed", params);
  }

  static sendEventContentEngaged(
    entity: EventEntityData,
    activity: string,
    direct_visit = false,
    isStarted = false,
    isTablet = false,
  ) {
    // The two flags are independent: one picks the device, the other the event name. For example,
    // isStarted = true with isTablet = false sends "content-engagement-started" with the device
    // "iPhone".
    const device = isTablet ? "iPad" : "iPhone";
    const event = isStarted ? "content-engagement-started" : "content-engaged";
    return send(event, { ...entity, activity, device, direct_visit });
  }
}
