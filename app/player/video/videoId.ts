import { ContentDownloader } from "@/content/downloads/ContentDownloader";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import type { ContentType } from "@/database/content/ContentType";

type VideoIds = Pick<ContentType, "lessonId" | "youtubeId">;

/** Returns an empty string if the item has no video ID. */
export const videoIdOf = ({ lessonId, youtubeId }: VideoIds, isLesson: boolean): string =>
  ((isLesson && lessonId?.trim()) || youtubeId?.trim()) ?? "";

/**
 * Downloads the item to find its video ID. Returns an empty string if the server has none either.
 */
export async function downloadVideoId(contentId: number, isLesson: boolean): Promise<string> {
  LogFactory.getOuter().log(
    `Content ${contentId} has no video ID. Asking the server for all of it.`,
    [LogTag.PLAYER],
  );
  await new ContentDownloader().downloadContent(contentId);
  const content = await new ContentFetcher().fetchContentById(contentId);
  return content ? videoIdOf(content, isLesson) : "";
}
