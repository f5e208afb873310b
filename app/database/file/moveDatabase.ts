import { files } from "@/platform/files";
import { journalsOf } from "@/platform/files/journals";

/**
 * With its journals: in them are the latest rows, when the application was killed, or a full disk had no room to
 * close the file.
 */
export async function moveDatabase(from: string, to: string): Promise<void> {
  await files.move(from, to);
  const places = journalsOf(to);
  for (const [index, journal] of journalsOf(from).entries())
    if (await files.exists(journal)) await files.move(journal, places[index] ?? "");
}
