import { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { DefaultApiUrlBuilder } from "@/api/DefaultApiUrlBuilder";
import { DownloadedContentPathResolver } from "@/content/downloads/DownloadedContentPathResolver";
import { DownloadStateStore } from "@/core/stores/DownloadStateStore";

/** The value of `platform` that the server expects in links to recordings. */
const STREAM_PLATFORM = 3;

/**
 * Whether the learner has downloaded the item. The file alone doesn't prove that: it may belong to
 * another learner or, if an older version saved it, to another language.
 */
function isDownloaded(contentId: number): boolean {
  const { data } = DownloadStateStore.getState();
  return ["audio", "video"].some((kind) => data[`${kind}-${contentId}`]?.downloaded);
}

/**
 * Returns the path of the recording if the learner has downloaded it, otherwise its URL. The URL
 * contains the learner's access token: keep it out of logs.
 */
export async function audioLinkOf(contentId: number): Promise<string> {
  const paths = new DownloadedContentPathResolver();
  const file = isDownloaded(contentId) && (await paths.getItemPath(contentId));
  if (file) return file;
  const address = new DefaultApiUrlBuilder().setPoint(ApiUrlPoint.ACCESS).getBaseURL();
  const token = await ApiTokenProvider.getInstance().getAccessToken();
  return `${address}?unencrypted=1&id=${contentId}&platform=${STREAM_PLATFORM}&access_token=${token}&action=get-mp3`;
}

/**
 * Replaces the access token in a link. Needed if the server rejects a token that hasn't expired by
 * the device's clock.
 */
export async function withNewToken(link: string): Promise<string> {
  const provider = ApiTokenProvider.getInstance();
  const token = /(?<=access_token=)[^&]+/;
  provider.expireAccessToken(token.exec(link)?.[0]);
  const next = await provider.getAccessToken();
  return link.replace(token, () => String(next));
}
