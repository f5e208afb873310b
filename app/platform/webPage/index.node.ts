import type { WebPageComponent } from "./types";

/** Renders nothing, because Node can't show web pages. */
export const WebPage: WebPageComponent = () => null;
