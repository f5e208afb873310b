/*
 * Shows `PlaceholderPage` below an `InfoBar`, which gets all props unchanged. The safe area adds
 * space only at the top edge.
 */
import type { ComponentProps } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { InfoBar } from "@/scenes/shared/headers/InfoBar";
import { PlaceholderPage } from "./PlaceholderPage";

export const CataloguePlaceholder = (bar: ComponentProps<typeof InfoBar>) => (
  <PlaceholderPage
    header={
      <SafeAreaView edges={["top"]}>
        <InfoBar {...bar} />
      </SafeAreaView>
    }
  />
);
