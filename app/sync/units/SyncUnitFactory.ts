import { User } from "@/core/session/User";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { SyncDatesManger } from "../dates/SyncDatesManger";
import type { SyncUnit } from "../SyncUnit";
import { syncServices } from "../services";
import type { AbstractParentSyncUnit } from "./AbstractParentSyncUnit";
import { UNITS } from "./UNITS";

export class SyncUnitFactory {
  /** A new unit for one run, where these dates belong. */
  static async getUnit(
    code: SyncUnit,
    dates = SyncDatesManger.getInstance(),
  ): Promise<AbstractParentSyncUnit> {
    const createUnit = UNITS[code];
    if (!createUnit) throw new Error(`No sync unit detected by current type: ${code}`);
    const services = await syncServices();
    const { database, isLeft, isShown, language } = dates.place;
    const tools = await DatabaseToolsFactory.getAllTools(database);
    // The language changed meanwhile: these tools write to a closed database.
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
