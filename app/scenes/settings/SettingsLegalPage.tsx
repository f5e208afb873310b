import { useState } from "react";
import { Modal } from "react-native";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LegalScreen, LegalScreenType } from "@/scenes/shared/legal/LegalScreen";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";

export const SettingsLegalPage = () => {
  const { primary: color } = useTheme().colors;
  const [shown, setShown] = useState<LegalScreenType>();
  const close = () => setShown(undefined);
  const show = (type: LegalScreenType) => () => setShown(type);
  useBackAction(shown !== undefined, close);

  return (
    <>
      <SettingsPageLayout
        title={_("Legal")}
        data={[
          {
            headerTitle: " ",
            data: [{ title: _("Terms of service"), color, onPress: show(LegalScreenType.TERMS) }],
          },
          {
            noSpace: true,
            data: [{ title: _("Privacy policy"), color, onPress: show(LegalScreenType.PRIVACY) }],
          },
        ]}
      />
      <Modal visible={shown !== undefined} animationType="none" onRequestClose={close}>
        {shown !== undefined && <LegalScreen type={shown} onClose={close} />}
      </Modal>
    </>
  );
};
