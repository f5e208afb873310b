import { LinkInbox } from "./LinkInbox";
import type { IncomingLinks } from "./types";

const inbox = new LinkInbox();

/** The link that the page was opened with: either its `link` parameter or its own address. */
const openedWith =
  new URLSearchParams(location.search).get("link") ??
  (location.pathname.startsWith("/handle-redirect/") ? location.href : undefined);

if (openedWith) {
  // Remove the link from the address, so that it isn't opened again when the page is reloaded.
  history.replaceState(history.state, "", "/");
  inbox.receive(openedWith);
}
addEventListener("qolvera-link", (event) => inbox.receive((event as CustomEvent<string>).detail));

export const incomingLinks = inbox satisfies IncomingLinks;
