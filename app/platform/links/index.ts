import { LinkInbox } from "./LinkInbox";
import type { IncomingLinks } from "./types";

const inbox = new LinkInbox();

/** A page can be given a link, or be opened at the very address that the link names. */
const openedWith =
  new URLSearchParams(location.search).get("link") ??
  (location.pathname.startsWith("/handle-redirect/") ? location.href : undefined);

if (openedWith) {
  // Reloading the page isn't asking for the same again.
  history.replaceState(history.state, "", "/");
  inbox.receive(openedWith);
}
addEventListener("qolvera-link", (event) => inbox.receive((event as CustomEvent<string>).detail));

export const incomingLinks = inbox satisfies IncomingLinks;
