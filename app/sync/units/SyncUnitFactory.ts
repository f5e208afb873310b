import { User } from "@/core/session/User";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SyncDatesManger } from "../dates/SyncDatesManger";
import type { SyncUnit } from "../SyncUnit";
import { syncServices } from "../services";
import type { AbstractParentSyncUnit } from "./AbstractParentSyncUnit";
import { UNITS } from "./UNITS";

export class SyncUnitFactory {
  /** A new unit for one run. */
  static async getUnit(code: SyncUnit): Promise<AbstractParentSyncUnit> {
    const createUnit = UNITS[code];
    if (!createUnit) throw new Error(`No sync unit detected by current type: ${code}`);
    const services = await syncServices();
    const language = LanguageFactory.getCurrent();
    const tools = await DatabaseToolsFactory.getAllTools();
    // The language changed meanwhile: these tools write to a closed database.
    if (language !== LanguageFactory.getCurrent()) return SyncUnitFactory.getUnit(code);
    return createUnit({
      ...tools,
      dates: SyncDatesManger.getInstance(),
      userId: User.getCurrent().id,
      language,
      services,
    });
  }
}
