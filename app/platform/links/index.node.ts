/*
 * Starts with an empty inbox, which tests can fill through `receive`.
 */
import { LinkInbox } from "./LinkInbox";
import type { IncomingLinks } from "./types";

export const incomingLinks = new LinkInbox() satisfies IncomingLinks;
