import { ProgressStore } from "@/core/stores/ProgressStore";
import { TABLES } from "@/database/schema/TABLES";
import type { EditTools } from "@/sync/inTransaction";

/**
 * Resets the progress of a playlist or set that is now empty or deleted. The server only resets it
 * with the next sync, which may be too late: a new list may get the same ID.
 */
export async function forgetProgress(
  { remover }: EditTools,
  kind: "flashcard" | "playlist",
  id: number,
): Promise<void> {
  await remover.removeWithFieldData(TABLES.PROGRESS, kind, [id]);
  ProgressStore.getState().setProgress({ [`${kind}-${id}`]: { learned: 0, strength: 0 } });
}
