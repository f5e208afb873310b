import { groupBy } from "@/core/helpers/groupBy";
import type { WordsFetcher } from "../words/WordsFetcher";
import type { CaptionType } from "./CaptionType";

/** Reads the words of all captions at once and hands each caption its own. */
export async function attachWords(
  captions: CaptionType[],
  wordsFetcher: Pick<WordsFetcher, "fetchWordsByCaptionsIDs">,
): Promise<CaptionType[]> {
  if (captions.length === 0) return captions;
  const words = await wordsFetcher.fetchWordsByCaptionsIDs(captions.map(({ id }) => id));
  const byCaption = groupBy(words, ({ captionId }) => captionId);
  for (const caption of captions) caption.words = byCaption.get(caption.id) ?? [];
  return captions;
}
