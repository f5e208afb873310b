/**
 * Splits a path into names. Paths begin at the root of the browser's file system for this origin.
 */
const namesIn = (path: string) => path.split("/").filter((name) => name !== "");

export async function directoryAt(
  path: string,
  create = false,
): Promise<FileSystemDirectoryHandle> {
  let directory = await navigator.storage.getDirectory();
  for (const [depth, name] of namesIn(path).entries()) {
    // The directories at the top ("cache", "files" and "document") always exist, as on a phone.
    directory = await directory.getDirectoryHandle(name, { create: create || depth === 0 });
  }
  return directory;
}

export async function placeOf(path: string) {
  const names = namesIn(path);
  const name = names.pop() ?? "";
  return { parent: await directoryAt(names.join("/")), name };
}

export async function fileAt(path: string, create = false): Promise<FileSystemFileHandle> {
  const { parent, name } = await placeOf(path);
  return parent.getFileHandle(name, { create });
}

export async function removeAt(path: string): Promise<void> {
  const { parent, name } = await placeOf(path);
  await parent.removeEntry(name, { recursive: true });
}

export const isMissing = (error: unknown) => (error as Error).name === "NotFoundError";

export async function existsAt(path: string): Promise<boolean> {
  try {
    await fileAt(path);
    return true;
  } catch (error) {
    if (isMissing(error)) return false;
    if ((error as Error).name === "TypeMismatchError") return true;
    throw error;
  }
}
