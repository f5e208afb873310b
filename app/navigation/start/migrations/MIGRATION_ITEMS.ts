import type { MigrationItemAbstract } from "./MigrationItemAbstract";
import { migration403 } from "./migration403";
import { migration407 } from "./migration407";
import { migration400550_android } from "./migration400550_android";

/**
 * A new one gets a higher number than the last, whatever the application's version: devices that have run
 * the last one pass over lower ones.
 */
export const MIGRATION_ITEMS: Readonly<Record<number, new () => MigrationItemAbstract>> = {
  400550: migration400550_android,
  403000: migration403,
  407000: migration407,
};
