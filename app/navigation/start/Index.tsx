import { lazy, Suspense } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { AlertHost } from "@/core/ui/alert/AlertHost";
import { SplashScene } from "@/scenes/start/SplashScene";
import { isGalleryAsked } from "./isGalleryAsked";

const Gallery = lazy(async () => ({
  default: (await import("@/scenes/devtools/gallery/Gallery")).Gallery,
}));

export const Index = () => (
  <SafeAreaProvider>
    <Suspense fallback={<SplashScene />}>
      {isGalleryAsked() ? <Gallery /> : <SplashScene />}
    </Suspense>
    <AlertHost />
  </SafeAreaProvider>
);
