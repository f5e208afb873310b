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
  private unit: AbstractParentSyncUnit | undefined;

  /** Never fails. What is left goes with the next run. */
  async exchange(): Promise<void> {
    await attempt("The exchange in other languages", () =>
      DatabaseFactory.inOtherLanguages((...place) => this.exchangeIn(...place)),
    );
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
      this.unit = await SyncUnitFactory.getUnit(SyncUnit[kind], dates);
      if (this.isAborted) return;
      await this.unit.start();
    }
  }
}
