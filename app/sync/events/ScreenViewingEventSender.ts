/*
 * Maps the route of an opened tab to its event and sends that in the background. Explore and My
 * Content report a fixed section, while Courses first needs a course from the database. Other
 * routes report nothing.
 */
import { inBackground } from "@/api/inBackground";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import type { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import { ApiAccessEvent } from "./ApiAccessEvent";

const WHOLE_TAB = "All";

/** Reports which tab the learner opens. */
export class ScreenViewingEventSender {
  constructor(private readonly courses: Pick<CoursesFetcher, "getParentCourseId">) {}

  async send(routeName: string, difficulty: number): Promise<void> {
    // The returned promise resolves without waiting for the lookup or the request, so opening a
    // tab isn't delayed by either.
    inBackground(this.report(routeName, difficulty), [LogTag.SYNC]);
  }

  private async report(routeName: string, difficulty: number): Promise<void> {
    switch (routeName) {
      case PAGES.COURSES.INDEX: {
        // The learner's difficulty decides which course is reported. If none is found, the event
        // is skipped, because it would have no ID to name.
        const courseId = await this.courses.getParentCourseId(difficulty);
        if (courseId) await ApiAccessEvent.sendEventCourseTabView(courseId);
        return;
      }
      case PAGES.EXPLORE.INDEX:
        await ApiAccessEvent.sendEventExploreTabView(WHOLE_TAB);
        return;
      case PAGES.MY_CONTENT.INDEX:
        await ApiAccessEvent.sendEventMyContentTabView(WHOLE_TAB);
    }
  }
}
