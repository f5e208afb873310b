import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { buildFacts } from "@/platform/build";
import { MIGRATION_ITEMS } from "./MIGRATION_ITEMS";
import type { MigrationItemAbstract } from "./MigrationItemAbstract";
import { ProgressCalculator, type ProgressCallback } from "./ProgressCalculator";

const STORAGE_KEY = "latestMigrationStorageKey";
const NOT_READ = -1;

const log = (message: string) => LogFactory.getOuter().log(message, [LogTag.MIGRATION]);

/**
 * The app's version, only for the log. It has the same format as the numbers of migrations, but is
 * independent of them.
 */
const appVersion = () => Number(`${buildFacts.version?.replaceAll(".", "") ?? "000"}000`);

/** Runs each migration once, in the order of their numbers. */
export class Migration {
  lastMigrationVersion = NOT_READ;
  readonly progressCalculator = new ProgressCalculator();

  /** Like `needsMigration`, but doesn't log anything. */
  isPending(): boolean {
    return this.getPendingVersions().length > 0;
  }

  needsMigration(): boolean {
    log(
      `Current app version: ${appVersion()}, latest saved migration version: ${this.getLastVersion()}`,
    );
    const { length } = this.getPendingVersions();
    log(`Count of non-migrated items: ${length}`);
    return length > 0;
  }

  async proceedMigration(): Promise<void> {
    const items = this.getPendingItems();
    if (items.length > 0) this.progressCalculator.setPartsCount(items.length);
    for (const item of items) await this.run(item);
    this.setLastVersion(Math.max(...this.getVersions()));
    this.progressCalculator.complete();
  }

  isExtensiveMigration(): boolean {
    return this.getPendingItems().some((item) => item.isExtensive());
  }

  setProgressCallback(progressCallback?: ProgressCallback): this {
    this.progressCalculator.setProgressCallback(progressCallback);
    return this;
  }

  private async run(item: MigrationItemAbstract): Promise<void> {
    const version = item.getVersion();
    if (!item.isAllowed()) {
      log(`Migration ${version} has been skipped because it's not allowed for the current device`);
      return;
    }
    await item
      .setProgressCallback((percent) => this.progressCalculator.partItemCompleted(percent))
      .up();
    this.setLastVersion(version);
    this.progressCalculator.partCompleted();
    log(`Migration ${version} has been completed`);
  }

  private getVersions(): number[] {
    return Object.keys(MIGRATION_ITEMS)
      .map(Number)
      .sort((first, second) => first - second);
  }

  private getPendingVersions(): number[] {
    return this.getVersions().filter((version) => version > this.getLastVersion());
  }

  private getPendingItems(): MigrationItemAbstract[] {
    return this.getPendingVersions().flatMap((version) => {
      const Item = MIGRATION_ITEMS[version];
      return Item ? [new Item()] : [];
    });
  }

  private getLastVersion(): number {
    if (this.lastMigrationVersion === NOT_READ) {
      this.lastMigrationVersion = StorageFactory.getDefault().getNumber(STORAGE_KEY);
    }
    return this.lastMigrationVersion;
  }

  private setLastVersion(version: number): void {
    this.lastMigrationVersion = version;
    StorageFactory.getDefault().setNumber(STORAGE_KEY, version);
  }
}
