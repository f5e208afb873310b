import { useState } from "react";
import { MarkedText } from "@/core/ui/text/MarkedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LegalScreen, LegalScreenType } from "@/scenes/shared/legal/LegalScreen";
import { SignupModal } from "./SignupModal";

/** Says what learners agree to by signing up, with links to the terms and the privacy policy. */
export const AuthAgreementsText = () => {
  const styles = useStyles(AuthAgreementsTextStyles);
  const [shown, setShown] = useState<LegalScreenType>();
  const close = () => setShown(undefined);
  const terms = _("%1%Terms of service%1%");

  return (
    <>
      <MarkedText
        text={_("By signing up, I agree to the %1%Terms of service%1%\nand %2%Privacy policy%2%.")}
        phrases={[terms, _("%2%Privacy policy%2%")]}
        onPhrasePress={(phrase) =>
          setShown(phrase === terms ? LegalScreenType.TERMS : LegalScreenType.PRIVACY)
        }
        style={styles.text}
        phraseStyle={styles.link}
      />
      <SignupModal visible={shown !== undefined} onClose={close}>
        {shown !== undefined && <LegalScreen type={shown} onClose={close} />}
      </SignupModal>
    </>
  );
};

const AuthAgreementsTextStyles = createStyleSheet(({ colors }) => ({
  text: {
    marginTop: { S_0: 24, L_744: 40, XXL_1024: 50 },
    color: colors.gray70Support,
    fontSize: { S_0: 13, M_390: 14, L_744: 17, XXL_1024: 23 },
    lineHeight: { S_0: 24, L_744: 28, XXL_1024: 36 },
    textAlign: "center",
  },
  link: { color: colors.gray70Support, textDecorationLine: "underline" },
}));
