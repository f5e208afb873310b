import { files } from "@/platform/files";
import { journalsOf } from "@/platform/files/journals";

/**
 * Moves a database together with its journals, which contain the latest rows if the app was killed,
 * or if the disk was too full to close the file properly.
 */
export async function moveDatabase(from: string, to: string): Promise<void> {
  await files.move(from, to);
  const places = journalsOf(to);
  for (const [index, journal] of journalsOf(from).entries())
    if (await files.exists(journal)) await files.move(journal, places[index] ?? "");
}
