import type { MigrationItemAbstract } from "./MigrationItemAbstract";
import { migration403 } from "./migration403";
import { migration407 } from "./migration407";
import { migration400550_android } from "./migration400550_android";

/**
 * Migrations by number. A new one needs a higher number than the last, whatever the app's version:
 * devices skip numbers up to the last one that they have run.
 */
export const MIGRATION_ITEMS: Readonly<Record<number, new () => MigrationItemAbstract>> = {
  400550: migration400550_android,
  403000: migration403,
  407000: migration407,
};
