import { ContentDownloader } from "@/content/downloads/ContentDownloader";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import type { ContentType } from "@/database/content/ContentType";

type VideoIds = Pick<ContentType, "lessonId" | "youtubeId">;

/** Empty when the record has none. */
export const videoIdOf = ({ lessonId, youtubeId }: VideoIds, isLesson: boolean): string =>
  ((isLesson && lessonId?.trim()) || youtubeId?.trim()) ?? "";

/** For a content whose record came without its video: the server sends it anew. */
export async function downloadVideoId(contentId: number, isLesson: boolean): Promise<string> {
  LogFactory.getOuter().log(
    `Content ${contentId} has no video ID. Asking the server for all of it.`,
    [LogTag.PLAYER],
  );
  await new ContentDownloader().downloadContent(contentId);
  const content = await new ContentFetcher().fetchContentById(contentId);
  const videoId = content && videoIdOf(content, isLesson);
  if (!videoId) throw new Error(`Content ${contentId} has no video ID on the server either.`);
  return videoId;
}
