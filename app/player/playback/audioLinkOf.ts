import { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { DefaultApiUrlBuilder } from "@/api/DefaultApiUrlBuilder";
import { DownloadedContentPathResolver } from "@/content/downloads/DownloadedContentPathResolver";
import { DownloadStateStore } from "@/core/stores/DownloadStateStore";

/** The server has a number for each kind of stream. */
const STREAM_PLATFORM = 3;

/** Its file may have been kept for another learner, or by an older version for another language. */
function isDownloaded(contentId: number): boolean {
  const { data } = DownloadStateStore.getState();
  return ["audio", "video"].some((kind) => data[`${kind}-${contentId}`]?.downloaded);
}

/**
 * Where an audio plays from: its file when the learner has taken it along, else the server. That
 * address holds the learner's access token: keep it out of logs.
 */
export async function audioLinkOf(contentId: number): Promise<string> {
  const paths = new DownloadedContentPathResolver();
  const file = isDownloaded(contentId) && (await paths.getItemPath(contentId));
  if (file) return file;
  const address = new DefaultApiUrlBuilder().setPoint(ApiUrlPoint.ACCESS).getBaseURL();
  const token = await ApiTokenProvider.getInstance().getAccessToken();
  return `${address}?unencrypted=1&id=${contentId}&platform=${STREAM_PLATFORM}&access_token=${token}&action=get-mp3`;
}

/** For a link whose token ended before its time: the server's clock decides until when it is good. */
export async function withNewToken(link: string): Promise<string> {
  const provider = ApiTokenProvider.getInstance();
  const token = /(?<=access_token=)[^&]+/;
  provider.expireAccessToken(token.exec(link)?.[0]);
  const next = await provider.getAccessToken();
  return link.replace(token, () => String(next));
}
