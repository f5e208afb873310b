import { SettingsFactory } from "../SettingsFactory";
import { RateAppDataContentQuizCourseKeeper } from "./RateAppDataContentQuizCourseKeeper";

/** Counts what the current learner does until it is time to ask whether they like it. */
export class RateAppManager {
  private readonly keeper = new RateAppDataContentQuizCourseKeeper(
    SettingsFactory.getStorage({ forUser: true }),
    SettingsFactory.userTrails(),
  );

  engageContentWatched(): void {
    const data = this.keeper.loadData();
    if (!data.enabled || !data.content.enabled) return;
    const content = { ...data.content, appears: data.content.appears + 1 };
    this.keeper.saveData({ ...data, content });
  }
}
