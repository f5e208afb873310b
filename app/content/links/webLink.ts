import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import type { ContentTag } from "@/database/entities/tags";

/** What a web link opens. */
export enum DeepLinkingEventType {
  COURSES = "DeepLinkingEventType.courses",
  DETAILS = "DeepLinkingEventType.details",
  PLAY = "DeepLinkingEventType.play",
  RESET_PASSWORD = "DeepLinkingEventType.resetPassword",
  UNDEFINED = "DeepLinkingEventType.undef",
}

const { PLAY, COURSES, DETAILS, RESET_PASSWORD, UNDEFINED } = DeepLinkingEventType;

/** What links ask for. The first that fits holds. */
const KINDS: readonly [RegExp, DeepLinkingEventType][] = [
  [/handle-redirect\/.*play\/\d/i, PLAY],
  [/handle-redirect\/.*(home\/#course-|courses\/)\d/i, COURSES],
  [/handle-redirect\/.*decks\/\d/i, DETAILS],
  [/handle-redirect\/.*forgot\/change/i, RESET_PASSWORD],
];

const TAGS: readonly [RegExp, "content" | "flashcard" | "course"][] = [
  [/play\/(\d+)/i, "content"],
  [/decks\/(\d+)/i, "flashcard"],
  [/courses\/(\d+)/i, "course"],
  [/home\/#course-(\d+)/i, "course"],
];

const AUTHORITY = /^(?:[a-z][a-z\d+.-]*:\/\/)?([^/?#]*)/i;
const STANDARD_PORT = /:(?:80|443)$/;
/** "spanish" or "ja/english". */
const LANGUAGE = /handle-redirect\/(?:([^/]+\/[^/]+|[^/]+)\/play|([^/]+)\/(?:home|courses|decks))/i;
const RESET_CODE = /[?&]code=([^&%]+)/i;

/** Whether it leads to one of the service's own web pages, also on a subdomain. */
export function isWebLink(link: string): boolean {
  const host = AUTHORITY.exec(link)?.[1]?.toLowerCase().replace(STANDARD_PORT, "");
  return APP_CONFIG.web_domains.some((domain) => `.${host}`.endsWith(`.${domain.toLowerCase()}`));
}

export const kindOfLink = (link: string): DeepLinkingEventType =>
  KINDS.find(([form]) => form.test(link))?.[1] ?? UNDEFINED;

/** Which language pair it belongs to, in the words of the server's addresses. */
export function languagePartOf(link: string): string | undefined {
  const [, ofContent, ofOthers] = LANGUAGE.exec(link) ?? [];
  return ofContent ?? ofOthers;
}

/** The item that it names, such as "content-12". */
export function tagOfLink(link: string): ContentTag | undefined {
  for (const [form, kind] of TAGS) {
    const id = form.exec(link)?.[1];
    if (id) return `${kind}-${Number(id)}`;
  }
  return undefined;
}

export const resetCodeOf = (link: string): string | undefined => RESET_CODE.exec(link)?.[1];

/**
 * For the log, where the code that resets a password has no business. And whatever is logged with the
 * server's word for a refused access signs the learner out: no link may do that.
 */
export const linkForLog = (link: string): string =>
  link.replace(/([?&]code=)[^&]*/gi, "$1***").replaceAll("invalid-access", "***");

export const linkToContent = (languagePart: string, contentId: number): string =>
  `${APP_CONFIG.web_domains[0]}/handle-redirect/${languagePart}/play/${contentId}`;
