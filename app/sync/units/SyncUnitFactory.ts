import { User } from "@/core/session/User";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { SyncDatesManger } from "../dates/SyncDatesManger";
import type { SyncUnit } from "../SyncUnit";
import { syncServices } from "../services";
import type { AbstractParentSyncUnit } from "./AbstractParentSyncUnit";
import { UNITS } from "./UNITS";

export class SyncUnitFactory {
  /** Creates a unit for one run. It syncs the target that `dates` belongs to. */
  static async getUnit(
    code: SyncUnit,
    dates = SyncDatesManger.getInstance(),
  ): Promise<AbstractParentSyncUnit> {
    const createUnit = UNITS[code];
    if (!createUnit) throw new Error(`No sync unit detected by current type: ${code}`);
    const services = await syncServices();
    const { database, isLeft, isShown, language } = dates.target;
    const tools = await DatabaseToolsFactory.getAllTools(database);
    // If the language has changed in the meantime, start again: these tools use a closed database.
    if (isShown && isLeft()) return SyncUnitFactory.getUnit(code);
    return createUnit({
      ...tools,
      database,
      dates,
      userId: User.getCurrent().id,
      language,
      services,
    });
  }
}
