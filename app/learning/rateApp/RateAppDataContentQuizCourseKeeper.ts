import { inBackground } from "@/api/inBackground";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { USER_TRAILS } from "@/core/storage/USER_TRAILS";
import type { UserTrailSettings } from "@/preferences/UserTrailSettings";
import { sendSettings } from "@/sync/userData/sendSettings";

const KEY = STORAGE_KEYS.COMMON.RATE_APP_DATA;

/** What the learner has done so far, which decides when to ask whether they like the app. */
export interface RateAppData {
  content: { appears: number; enabled: boolean };
  /** For each course ID, the tags of the items that the learner had a quiz on. */
  course: { coursesItemsEngaged: Record<number, string[]>; enabled: boolean };
  quiz: { enabled: boolean; isReached: boolean };
  enabled: boolean;
}

export class RateAppDataContentQuizCourseKeeper {
  constructor(
    private readonly storage: LocalStorage,
    private readonly trails: UserTrailSettings,
  ) {}

  /** `enabled` is false if the learner has answered often enough, on this device or another one. */
  loadData(): RateAppData {
    const data = this.storage.getAny<RateAppData>(KEY) ?? this.getDefaultRateData();
    return { ...data, enabled: !this.trails.isTrailed(USER_TRAILS.COMMON.RATE_APP_DATA) };
  }

  saveData(data: RateAppData): void {
    this.storage.setAny(KEY, data);
  }

  /** Makes sure that the learner is never asked again, on any device. */
  complete(): void {
    this.trails.addTrail(USER_TRAILS.COMMON.RATE_APP_DATA);
    inBackground(sendSettings());
  }

  getDefaultRateData(): RateAppData {
    return {
      content: { appears: 0, enabled: true },
      course: { coursesItemsEngaged: {}, enabled: true },
      quiz: { enabled: true, isReached: false },
      enabled: true,
    };
  }
}
