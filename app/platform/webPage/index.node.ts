import type { WebPageComponent } from "./types";

/** Nothing plays a video where there is no screen. */
export const WebPage: WebPageComponent = () => null;
