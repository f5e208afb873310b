import { SafeAreaView } from "react-native-safe-area-context";
import { FilterSettingType } from "@/core/shared/FilterSettingType";
import { BarButtonFilter } from "@/scenes/shared/headers/BarButtonFilter";
import { InfoBar } from "@/scenes/shared/headers/InfoBar";
import { PlaceholderPage } from "./PlaceholderPage";

const FILTERS = [FilterSettingType.SORTING, FilterSettingType.PROGRESS];

export const CataloguePlaceholder = () => (
  <PlaceholderPage
    header={
      <SafeAreaView edges={["top"]}>
        <InfoBar>
          <BarButtonFilter config={FILTERS} />
        </InfoBar>
      </SafeAreaView>
    }
  />
);
