import { attempt } from "@/core/logging/attempt";
import { User } from "@/core/session/User";
import type { Database } from "@/database/Database";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { assignDatabaseTo, isAnythingWaiting } from "@/database/learnerRows/assignDatabaseTo";
import { findUnsent } from "@/database/learnerRows/findUnsent";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SyncDatesManger } from "./dates/SyncDatesManger";
import { betweenTransactions } from "./inTransaction";
import { secondaryTarget } from "./SyncTarget";
import { SyncUnit } from "./SyncUnit";
import type { AbstractParentSyncUnit } from "./units/AbstractParentSyncUnit";
import { SyncUnitFactory } from "./units/SyncUnitFactory";

/**
 * Sends the changes that are waiting in the device's other languages, one unit after another.
 * Changes are waiting there if the learner was offline before switching to another language.
 */
export class OtherLanguages {
  private isAborted = false;
  private hasSentPoints = false;
  private unit: AbstractParentSyncUnit | undefined;

  /** Never rejects. Changes that couldn't be sent are sent next time. */
  async exchange(): Promise<void> {
    await attempt("Syncing other languages", async () => {
      await DatabaseFactory.inOtherLanguages((...place) => this.exchangeIn(...place));
      // All languages share the points, so the total in the current language is outdated now.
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
    await betweenTransactions(() => assignDatabaseTo(database, id));
    const dates = new SyncDatesManger(secondaryTarget(language, database));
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
