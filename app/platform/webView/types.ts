import type { ComponentType, Ref } from "react";

export interface WebViewHandle {
  /** Runs a script in the page. There is no result, but the page can send messages. */
  run(script: string): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  /** The page's address, or its HTML and the address that it should have. */
  source: { address: string } | { html: string; baseAddress?: string };
  /** The label for screen readers. */
  title: string;
  userAgent?: string;
  /** A script that phones run when the app goes to the background. They can't run others then. */
  scriptWhenHidden?: string;
  /** Whether the page may open this address. Browsers don't call it. */
  isAllowed?: (address: string) => boolean;
  /** Called with each text that the page sends. */
  onMessage: (text: string) => void;
  /** Called if the page can't be loaded, except in browsers. */
  onFailure?: () => void;
  /** Called on phones if the system has closed the page. It can't run scripts any more. */
  onGone?: () => void;
}

/** Shows a web page inside the app. It fills the component around it. */
export type WebViewComponent = ComponentType<WebViewProps>;
