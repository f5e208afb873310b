import type { WebViewComponent } from "./types";

/** Renders nothing, because Node can't show web pages. */
export const WebView: WebViewComponent = () => null;
