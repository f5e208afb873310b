import { ErrorManager } from "@/api/ErrorManager";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { attempt } from "@/core/logging/attempt";
import { failureJson } from "@/core/logging/failureJson";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { clock } from "@/platform/clock";
import { files } from "@/platform/files";
import { IdleTimeout } from "@/platform/http/IdleTimeout";
import { timers } from "@/platform/timers";
import { DatabaseFactory } from "../DatabaseFactory";
import { rescueLearnerRows } from "../learnerRows/rescueLearnerRows";
import { ApiFreeDatabase } from "./ApiFreeDatabase";
import { addMissingIndexes } from "./addMissingIndexes";
import type { DatabaseChecker } from "./DatabaseChecker";
import type { DatabasePathResolver } from "./DatabasePathResolver";
import { moveDatabase } from "./moveDatabase";
import { moveOldDatabase } from "./moveOldDatabase";
import { damagedPathOf } from "./quarantineDamagedFile";
import { forgetSharedDates } from "./sharedDates";
import { uncheckedDatabases } from "./uncheckedDatabases";

interface DownloadOptions {
  progressCallback?: (percentage: number) => void;
}

const HTTP_OK = 200;
/** The suffix of incomplete files. `files.download` may add another one. */
const PARTIAL = ".download";
const SQLITE_HEADER = "SQLite format 3\0";
const PAGE_SIZE_POSITION = 16;
const PAGES_COUNT_POSITION = 28;
const HEADER_LENGTH = 32;
const LONGEST_WAIT = 300_000;
/**
 * In milliseconds. The download fails if no data arrives for this long. This is shorter than for
 * other downloads, because the learner can only wait or try again.
 */
const LONGEST_SILENCE = 20_000;
const PAUSE_BETWEEN_LOOKS = 500;
const DATABASE_TAGS = [LogTag.DATABASE, LogTag.API];

const log = (message: string, tags?: LogTag[]) => void LogFactory.getOuter().log(message, tags);

/** Logs an error and returns its text, so that it can be thrown. */
function failed(text: string, tags = DATABASE_TAGS): string {
  new ErrorManager(text).log(tags);
  return text;
}

/** Downloads the databases of language pairs. */
export class DatabaseDownloader {
  private static instance: DatabaseDownloader | undefined;
  private downloadingLanguage: string | undefined;
  private cancelHandle = new AbortController();
  private idleTimeout: IdleTimeout | undefined;

  constructor(
    private readonly pathResolver: DatabasePathResolver,
    private readonly checker: DatabaseChecker,
  ) {}

  static getInstance(): DatabaseDownloader {
    DatabaseDownloader.instance ??= new DatabaseDownloader(
      DatabaseFactory.getPathResolver(),
      DatabaseFactory.getChecker(),
    );
    return DatabaseDownloader.instance;
  }

  isDownloading(): boolean {
    return this.downloadingLanguage !== undefined;
  }

  async waitForDownload(timeout = LONGEST_WAIT): Promise<void> {
    const start = clock.now();
    log(
      `Database downloading process for language ${this.downloadingLanguage} is busy. Waiting...`,
      [LogTag.DATABASE],
    );
    while (this.isDownloading()) {
      if (clock.now() - start > timeout) {
        throw new Error("Timeout waiting for database download to complete");
      }
      await timers.wait(PAUSE_BETWEEN_LOOKS);
    }
  }

  async download(language: string, { progressCallback }: DownloadOptions = {}): Promise<void> {
    // Set this before the first `await`, so that other callers wait: two downloads at the same time
    // would write to the same file.
    this.downloadingLanguage = language;
    const cancelHandle = new AbortController();
    this.cancelHandle = cancelHandle;
    this.idleTimeout = new IdleTimeout(() => cancelHandle.abort(), LONGEST_SILENCE);
    try {
      if (await this.checker.isInstalledForLanguage(language)) {
        log(`Database has been already installed for ${language}.`, [LogTag.DATABASE]);
        return;
      }
      // The migration at launch may have failed to move an old database, for example on a full
      // phone.
      if (await moveOldDatabase(language)) return;
      log(`Downloading has been initiated for language ${language}`, DATABASE_TAGS);
      const url = await this.getAddress(language);
      await this.prepareDirectory();
      await attempt("Removing half a database", () => this.removeLeftOvers());
      await this.downloadFile(url, language, progressCallback);
    } finally {
      this.idleTimeout.stop();
      this.downloadingLanguage = undefined;
    }
  }

  /** Cancels the running download, which then fails with an error. */
  cancel(): void {
    this.cancelHandle.abort();
  }

  private async getAddress(language: string): Promise<string> {
    let url: string;
    try {
      const response = await ApiFreeDatabase.getDatabaseURL(
        language,
        APP_CONFIG.app.database_version,
        this.cancelHandle.signal,
      );
      if (!response?.data) throw "Incorrect answer format from the server.";
      url = response.data.url;
      log(`Got downloading URL with length: ${url.length}`, DATABASE_TAGS);
    } catch (error) {
      new ErrorManager(error).log(DATABASE_TAGS);
      throw `Can't get URL for database: ${failureJson(error)}`;
    }
    if (url.trim() === "") throw failed("Database URL is empty.");
    return url;
  }

  private async prepareDirectory(): Promise<void> {
    const directory = this.pathResolver.getInstalledDatabaseDirectory();
    try {
      if (await files.exists(directory)) return;
      await files.createDirectory(directory);
      log("Created directory for databases");
    } catch {
      throw failed("Can't create directory for databases.", [LogTag.FILE_SYSTEM, LogTag.DATABASE]);
    }
  }

  /** Deletes incomplete files, which remain if a download fails or the app is closed meanwhile. */
  private async removeLeftOvers(): Promise<void> {
    const directory = this.pathResolver.getInstalledDatabaseDirectory();
    const names = await files.list(directory);
    for (const name of names.filter((name) => name.includes(PARTIAL)))
      await files.delete(directory + name);
  }

  private async downloadFile(
    url: string,
    language: string,
    onProgress?: (percentage: number) => void,
  ): Promise<void> {
    log("Starting downloading database file...", DATABASE_TAGS);
    const start = clock.now();
    const target = this.pathResolver.getPathToInstalledFileForLanguageCode(language);
    const partial = target + PARTIAL;
    try {
      onProgress?.(0);
      const status = await files.download(url, partial, {
        signal: this.cancelHandle.signal,
        onProgress: (received, total) => {
          this.idleTimeout?.restart();
          if (total) onProgress?.(Math.round((received * 100) / total));
        },
      });
      if (status !== HTTP_OK) throw `Download failed with status: ${status}`;
      await this.checkIsDatabase(partial);
      await addMissingIndexes(partial);
      const damaged = damagedPathOf(target);
      const isReplacing = await files.exists(damaged);
      if (isReplacing) await rescueLearnerRows(damaged, partial);
      forgetSharedDates(language);
      await moveDatabase(partial, target);
      if (isReplacing) await files.delete(damaged);
      uncheckedDatabases.add(language);
      onProgress?.(100);
    } catch (error) {
      await attempt("Removing half a database", () => this.removeLeftOvers());
      throw failed(`Can't download database file: ${failureJson(error)}`);
    }
    log(`Database downloaded in ${(clock.now() - start) / 1000} sec.`, DATABASE_TAGS);
  }

  /**
   * Throws if the file is incomplete or isn't a database, because an installed file isn't
   * downloaded again. Some servers send error pages with status 200.
   */
  private async checkIsDatabase(path: string): Promise<void> {
    const header = await files.readBytes(path, 0, HEADER_LENGTH);
    if (!new TextDecoder().decode(header).startsWith(SQLITE_HEADER))
      throw "The file is no database";
    const fields = new DataView(header.buffer, header.byteOffset);
    // The value 1 stands for 65536, which doesn't fit into two bytes.
    const pageSize = fields.getUint16(PAGE_SIZE_POSITION);
    const length = fields.getUint32(PAGES_COUNT_POSITION) * (pageSize === 1 ? 65536 : pageSize);
    if ((await files.size(path)) < length) throw "The file breaks off";
  }
}
