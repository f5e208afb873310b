import { ProgressStore } from "@/core/stores/ProgressStore";
import { TABLES } from "@/database/schema/TABLES";
import type { EditTools } from "@/sync/inTransaction";

/**
 * Of a list that has nothing in it any more. The server says so only at the next exchange; until then
 * a new list may have got the number.
 */
export async function forgetProgress(
  { remover }: EditTools,
  kind: "flashcard" | "playlist",
  id: number,
): Promise<void> {
  await remover.removeWithFieldData(TABLES.PROGRESS, kind, [id]);
  ProgressStore.getState().setProgress({ [`${kind}-${id}`]: { learned: 0, strength: 0 } });
}
