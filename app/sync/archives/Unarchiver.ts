import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { files } from "@/platform/files";

/** Returns the path for a file in an archive. Throws if the path would be outside the directory. */
export function pathInside(directory: string, name: string): string {
  const steps = name.split(/[/\\]/);
  if (steps.includes("..") || steps[0] === "" || name.includes(":")) {
    throw new Error(`The archive contains a path outside its directory: ${name}`);
  }
  return `${directory.replace(/\/$/, "")}/${name}`;
}

const parentOf = (path: string) => path.slice(0, path.lastIndexOf("/"));

/** Returns undefined if the file's name is invalid, so that only this file is skipped. */
function pathOrNothing(directory: string, name: string): string | undefined {
  try {
    return pathInside(directory, name);
  } catch (error) {
    new ErrorManager(error).log([LogTag.FILE_SYSTEM]);
  }
}

interface UnarchiveOptions {
  isDeletedAfterwards?: boolean;
  /** If false, existing files are kept, because they may be in use. */
  isReplacing?: boolean;
}

export class Unarchiver {
  async unarchive(
    zipPath: string,
    directory: string,
    { isDeletedAfterwards = false, isReplacing = true }: UnarchiveOptions = {},
  ): Promise<void> {
    const archive = await files.readBytes(zipPath);
    if (archive.length === 0) return;
    const { unzip } = await import("@/platform/zip");
    for (const [name, bytes] of Object.entries(await unzip(archive))) {
      const path = pathOrNothing(directory, name);
      if (!path || path.endsWith("/")) continue;
      if (!isReplacing && (await files.exists(path))) continue;
      await files.createDirectory(parentOf(path));
      await files.writeBytes(path, bytes);
    }
    if (isDeletedAfterwards && (await files.exists(zipPath))) await files.delete(zipPath);
  }
}
