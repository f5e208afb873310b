/*
 * Downloads archives and, for the dictionary, also decrypts, unpacks and parses them. `download`
 * writes the received bytes to a path as they are. `downloadDefinitions` works with a temporary
 * zip file and a directory in the cache, reads the lists of changes from there and then cleans up
 * both, even after a failure. `orThrow` puts the name of the failed step in front of the error.
 */
import type { ApiRequest } from "@/api/ApiRequest";
import { ErrorManager } from "@/api/ErrorManager";
import { KeysStorage } from "@/core/config/KeysStorage";
import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";
import { failureJson } from "@/core/logging/failureJson";
import { LogTag } from "@/core/shared/LogTag";
import { cipher } from "@/platform/cipher";
import { clock } from "@/platform/clock";
import { files } from "@/platform/files";
import { JsonDataProcessor } from "./JsonDataProcessor";
import type { Unarchiver } from "./Unarchiver";

export interface DefinitionChanges {
  data: { add?: unknown[]; remove?: number[] };
}

const KEY_NAME = "definitions";

let latestTime = 0;

/**
 * Returns a unique timestamp for a download's file names, because an aborted download may still be
 * writing its files when the next one starts.
 */
function takeTime(): number {
  // If the clock shows 5000 for two calls in a row, they get 5000 and 5001. If it's then set back
  // to 4000, the next call gets 5002.
  latestTime = Math.max(clock.now(), latestTime + 1);
  return latestTime;
}

/**
 * The new error keeps the old one only as text in its message, so callers can't check for the old
 * error's class.
 */
async function orThrow<Result>(message: string, work: () => Promise<Result>): Promise<Result> {
  try {
    return await work();
  } catch (error) {
    throw new Error(message + failureJson(error));
  }
}

export class FileDownloader {
  async download(request: ApiRequest<Uint8Array>, path: string): Promise<void> {
    const bytes = await request.run();
    if (!bytes?.length) throw new Error("Downloaded data is empty");
    await orThrow("Can't write downloaded file: ", () => files.writeBytes(path, bytes));
  }

  async downloadDefinitions(
    request: ApiRequest<Uint8Array>,
    unarchiver: Unarchiver,
  ): Promise<DefinitionChanges> {
    const cache = new FileSystem().getSystemDirectory(SystemDirectoryType.CACHE);
    const archive = `${cache}definitionsdata${takeTime()}.zip`;
    // Derived from the archive's name, so the directory shares its unique timestamp.
    const directory = `${archive}_unarchived`;
    try {
      await orThrow("Can't download and decrypt definitions data: ", async () => {
        const sealed = await request.run();
        if (!sealed?.length) throw new Error("Downloaded data is empty");
        const key = KeysStorage.getArchivesEncryptionKey(KEY_NAME);
        // The bytes are decrypted before the file is written. If decryption fails, no archive file
        // is created.
        await files.writeBytes(archive, await cipher.open(sealed, key));
      });
      await files.createDirectory(directory);
      await orThrow("Can't unarchive decrypted definitions data: ", () =>
        unarchiver.unarchive(archive, directory, { isDeletedAfterwards: true }),
      );
      const processor = new JsonDataProcessor(directory);
      const add = await processor.getAddData();
      // Both lists must be read completely before this returns, because the `finally` block
      // deletes the directory that they come from.
      return { data: { add, remove: await processor.getRemoveData<number>() } };
    } finally {
      await removeLeftOvers(archive, directory);
    }
  }
}

async function removeLeftOvers(...paths: string[]): Promise<void> {
  for (const path of paths) {
    // A failure is logged and not thrown. Otherwise, the second path would be skipped, and the
    // error would replace the result or the original error of the download.
    try {
      if (await files.exists(path)) await files.delete(path);
    } catch (error) {
      new ErrorManager(error).log([LogTag.FILE_SYSTEM]);
    }
  }
}
