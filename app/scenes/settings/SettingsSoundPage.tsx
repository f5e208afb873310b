import { useState } from "react";
import { QVSwitch } from "@/core/ui/fields/QVSwitch";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { _ } from "@/i18n/_";
import { SettingsFactory } from "@/learning/SettingsFactory";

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
  const switchRow = (title: string, value: boolean, onValueChange: (value: boolean) => void) => ({
    title,
    accessoryView: <QVSwitch name={title} value={value} onValueChange={onValueChange} />,
  });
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
