import type { MigrationItemAbstract } from "./MigrationItemAbstract";
import { migration403 } from "./migration403";
import { migration407 } from "./migration407";
import { migration400550_android } from "./migration400550_android";

/**
 * The migrations by number. A new migration needs the highest number, whatever the app's version:
 * devices skip all numbers up to the last migration that they have run.
 */
export const MIGRATION_ITEMS: Readonly<Record<number, new () => MigrationItemAbstract>> = {
  400550: migration400550_android,
  403000: migration403,
  407000: migration407,
};
