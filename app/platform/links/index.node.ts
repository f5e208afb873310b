import { LinkInbox } from "./LinkInbox";
import type { IncomingLinks } from "./types";

const inbox = new LinkInbox();

export const incomingLinks = inbox satisfies IncomingLinks;

export const receiveLink = (link: string): void => inbox.receive(link);
