import { buildFacts } from "@/platform/build";

/** A developer opens the gallery of components with `?gallery` in the browser's address. */
export const isGalleryAsked = () =>
  buildFacts.isDeveloperMode && new URLSearchParams(location.search).has("gallery");
