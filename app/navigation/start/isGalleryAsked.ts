import { buildFacts } from "@/platform/build";

/** Whether a developer has added `?gallery` to the URL to see the shared components. */
export const isGalleryAsked = () =>
  buildFacts.isDeveloperMode && new URLSearchParams(location.search).has("gallery");
