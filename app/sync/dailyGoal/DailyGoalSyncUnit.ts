import { type Reader, read } from "@/api/responseReaders";
import { secondsAhead } from "@/api/serverClock";
import { StorageFactory } from "@/core/storage/StorageFactory";
import type { DailyGoalCalendarDayType } from "@/core/stores/DailyGoalStore";
import { clock } from "@/platform/clock";
import { random } from "@/platform/random";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessDailyGoal } from "../requests/ApiAccessDailyGoal";
import { SyncUnit } from "../SyncUnit";
import type { SyncServices } from "../services";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { DailyGoalSaver, DailyGoalTools } from "./DailyGoalSaver";
import type { GamePointsType, PointsFetcher } from "./PointsFetcher";

const readStatus = read.text as Reader<DailyGoalCalendarDayType["status"]>;
const readDay = read.record(
  { name: read.text, status: readStatus, isCurrent: read.flag },
  { date: read.text },
);
const readCount = read.nullAs(0, read.number);
/**
 * Reads null as 0, false or an empty list. If the response were rejected instead, points that the
 * server has already counted would be sent again.
 */
const readResponse = read.record({
  data: read.record({
    total_points: readCount,
    streakDaysCount: readCount,
    freeze_already_bought: read.nullAs(false, read.flag),
    calendar: read.nullAs([], read.list(readDay)),
    points: readCount,
  }),
});

const DEVICE = "points_device";

/**
 * Returns an ID that distinguishes this device's points from those that another device earned in
 * the same second.
 */
function deviceKey(): string {
  const storage = StorageFactory.getDefault();
  if (!storage.getString(DEVICE)) storage.setString(DEVICE, random.uuid());
  return storage.getString(DEVICE);
}

/**
 * The server expects a timestamp of 0 for points that were earned on a device. The key tells it if
 * points are sent again after a lost response.
 */
const toServer = (row: GamePointsType) => ({
  ...row,
  timestamp: 0,
  // Earlier versions of the app stored no timestamp.
  key: row.timestamp ? `${deviceKey()} ${row.timestamp}` : undefined,
});

/** Sends earned points, and receives the state of the daily goal, the week and the streak. */
export class DailyGoalSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.DAILY_GOAL;

  constructor(
    dates: SyncDatesManger,
    private readonly pointsFetcher: PointsFetcher,
    private readonly saver: DailyGoalSaver,
    private readonly manager: ReturnType<SyncServices["dailyGoalManager"]>,
    private readonly tools: DailyGoalTools,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    // The learner's day is the one that the device shows, even if its clock is wrong.
    const clockError = Math.round(secondsAhead() / 60);
    const timeZone = -new Date(clock.now()).getTimezoneOffset();
    const points = await this.pointsFetcher.fetchPointsToSync();
    const request = ApiAccessDailyGoal.getDailyGoalRequest(
      timeZone + clockError,
      points.map(toServer),
      this.lastSyncedTimestamp,
    );
    await this.exchange(request, readResponse, async ({ data }) => {
      await this.saver.saveFromServer(data, points, this.getStartDate(), this.tools);
      await this.manager.refreshDailyGoalDataFromServer(data);
    });
  }
}
