import { attempt } from "@/core/logging/attempt";
import { User } from "@/core/session/User";
import type { Database } from "@/database/Database";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { admitLearner, isAnythingWaiting } from "@/database/learnerRows/admitLearner";
import { findUnsent } from "@/database/learnerRows/findUnsent";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SyncDatesManger } from "./dates/SyncDatesManger";
import { betweenTransactions } from "./inTransaction";
import { placeBeside } from "./SyncPlace";
import { SyncUnit } from "./SyncUnit";
import type { AbstractParentSyncUnit } from "./units/AbstractParentSyncUnit";
import { SyncUnitFactory } from "./units/SyncUnitFactory";

/**
 * What the learner did in the other languages of this device, and the server hasn't heard of: without a
 * network they may have changed the language. Nobody waits for it, so one thing goes after another.
 */
export class OtherLanguages {
  private isAborted = false;
  private hasSentPoints = false;
  private unit: AbstractParentSyncUnit | undefined;

  /** Never fails. What is left goes with the next run. */
  async exchange(): Promise<void> {
    await attempt("The exchange in other languages", async () => {
      await DatabaseFactory.inOtherLanguages((...place) => this.exchangeIn(...place));
      // All languages share them, and the open one was told of the day before they were sent.
      if (this.hasSentPoints) await this.run(SyncUnit.DAILY_GOAL);
    });
  }

  abort(): void {
    this.isAborted = true;
    this.unit?.abort();
  }

  private async exchangeIn(database: Database, code: string): Promise<void> {
    const { id } = User.getCurrent();
    const language = LanguageFactory.getByCode(code);
    if (this.isAborted || !language || !(await isAnythingWaiting(database, id))) return;
    await betweenTransactions(() => admitLearner(database, id));
    const dates = new SyncDatesManger(placeBeside(language, database));
    for (const kind of await findUnsent(database)) {
      const isSent = await this.run(SyncUnit[kind], dates);
      if (kind === "DAILY_GOAL" && isSent) this.hasSentPoints = true;
    }
  }

  private async run(code: SyncUnit, dates?: SyncDatesManger): Promise<boolean> {
    if (this.isAborted) return false;
    const unit = await SyncUnitFactory.getUnit(code, dates);
    this.unit = unit;
    if (!this.isAborted) await unit.start();
    return unit.isComplete();
  }
}
