import type { ComponentType, Ref } from "react";

export interface WebPageHandle {
  /** Runs in the page; gives nothing back, the page answers with messages. */
  run(script: string): void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  /** Where the page is, or the page itself and the address that it stands for. */
  source: { address: string } | { html: string; baseAddress?: string };
  /** What screen readers say of it. */
  title: string;
  userAgent?: string;
  /** Runs when the application goes to the background, where a phone's page takes no other scripts. */
  scriptWhenHidden?: string;
  /** Whether the page may follow a link; a browser doesn't ask. */
  isAllowed?: (address: string) => boolean;
  /** Texts that the page posts. */
  onMessage: (text: string) => void;
  /** The page didn't load; a browser doesn't tell. */
  onFailure?: () => void;
  /** The system has ended the page: it takes no more scripts. Only phones do that. */
  onGone?: () => void;
}

/** A page of the web inside the application's own, filling the box that it stands in. */
export type WebPageComponent = ComponentType<WebPageProps>;
