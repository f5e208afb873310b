import { Linking } from "react-native";
import { inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import { contacts } from "@/core/config/contacts";
import { LogTag } from "@/core/shared/LogTag";
import { _ } from "@/i18n/_";

/**
 * Offers to write an email, for apps without a feedback form. Also shows the address, because not
 * everybody has an email app.
 */
export function offerEmail(): void {
  const address = contacts.supportEmail();
  const write = () => inBackground(Linking.openURL(`mailto:${address}`), [LogTag.SETTINGS]);
  new QVAlert(_("Contact Us")).showWithButtons(address, [
    { text: _("Cancel"), style: "cancel" },
    { text: _("E-mail"), onPress: write },
  ]);
}
