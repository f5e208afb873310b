import { useState } from "react";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { switchRow } from "@/core/ui/tables/switchRow";
import { _ } from "@/i18n/_";
import { SettingsFactory } from "@/preferences/SettingsFactory";

export const SettingsSoundPage = () => {
  const [settings] = useState(() => SettingsFactory.soundSettings());
  const [areEffectsOn, setAreEffectsOn] = useState(() => settings.getIsEffectsEnabled());
  const [isAutoplayOn, setIsAutoplayOn] = useState(() => settings.getIsAutoplayEnabled());

  const changeEffects = (value: boolean) => {
    settings.setIsEffectsEnabled(value);
    setAreEffectsOn(value);
  };
  const changeAutoplay = (value: boolean) => {
    settings.setIsAutoplayEnabled(value);
    setIsAutoplayOn(value);
  };
  return (
    <SettingsPageLayout
      title={_("Sound")}
      data={[
        {
          headerTitle: " ",
          data: [
            switchRow(_("Sound effects"), areEffectsOn, changeEffects),
            switchRow(_("Voice autoplay"), isAutoplayOn, changeAutoplay),
          ],
        },
      ]}
    />
  );
};
