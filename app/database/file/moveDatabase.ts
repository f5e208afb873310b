import { files } from "@/platform/files";
import { journalsOf } from "@/platform/files/journals";

/** With the journals of an application that was killed: in them are the latest rows. */
export async function moveDatabase(from: string, to: string): Promise<void> {
  await files.move(from, to);
  const places = journalsOf(to);
  for (const [index, journal] of journalsOf(from).entries())
    if (await files.exists(journal)) await files.move(journal, places[index] ?? "");
}
