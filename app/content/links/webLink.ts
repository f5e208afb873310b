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

/** Patterns of links, and what each kind opens. The first pattern that matches applies. */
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

/** In characters. Longer links are ignored, because parsing very long ones would freeze the app. */
const MAXIMUM_LENGTH = 2000;
const AUTHORITY = /^(?:[a-z][a-z\d+.-]*:\/\/)?([^/?#]*)/i;
const STANDARD_PORT = /:(?:80|443)$/;
/** Finds the language in a link: "spanish", or also "ja/english" in links to videos and audio. */
const LANGUAGE = /handle-redirect\/(?:([^/]+\/[^/]+|[^/]+)\/play|([^/]+)\/(?:home|courses|decks))/i;
const RESET_CODE = /[?&]code=([^&%]+)/i;

/** Whether the link leads to one of the service's own websites, including subdomains. */
export function isWebLink(link: string): boolean {
  if (link.length > MAXIMUM_LENGTH) return false;
  const host = AUTHORITY.exec(link)?.[1]?.toLowerCase().replace(STANDARD_PORT, "");
  return APP_CONFIG.web_domains.some((domain) => `.${host}`.endsWith(`.${domain.toLowerCase()}`));
}

export const kindOfLink = (link: string): DeepLinkingEventType =>
  KINDS.find(([form]) => form.test(link))?.[1] ?? UNDEFINED;

/** Returns the language pair as it is written in links, such as "spanish" or "ja/english". */
export function languagePartOf(link: string): string | undefined {
  const [, ofContent, ofOthers] = LANGUAGE.exec(link) ?? [];
  return ofContent ?? ofOthers;
}

/** Returns the tag of the linked item, such as "content-12". */
export function tagOfLink(link: string): ContentTag | undefined {
  for (const [form, kind] of TAGS) {
    const id = form.exec(link)?.[1];
    if (id) return `${kind}-${Number(id)}`;
  }
  return undefined;
}

export const resetCodeOf = (link: string): string | undefined => RESET_CODE.exec(link)?.[1];

/**
 * Removes the code for resetting a password, which mustn't be logged, and "invalid-access": logging
 * an error with this text would sign the learner out.
 */
export const linkForLog = (link: string): string =>
  link.replace(/([?&]code=)[^&]*/gi, "$1***").replaceAll("invalid-access", "***");

export const linkToContent = (languagePart: string, contentId: number): string =>
  `${APP_CONFIG.web_domains[0]}/handle-redirect/${languagePart}/play/${contentId}`;
