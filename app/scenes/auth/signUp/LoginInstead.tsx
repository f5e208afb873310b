import { useState } from "react";
import { QVAlert } from "@/api/QVAlert";
import { contacts } from "@/core/config/contacts";
import { PAGES } from "@/core/routes/PAGES";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { LoginScreenCore } from "../login/LoginScreen";
import { TextWithLink } from "../TextWithLink";
import { SignupModal } from "./SignupModal";

/** Lets learners log in during the sign-up if they already have an account. */
export const LoginInstead = () => {
  const navigator = useAppNavigator();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  return (
    <>
      <TextWithLink
        text={_("Already have an account?")}
        link={_("Log in")}
        onPress={() => setIsOpen(true)}
      />
      <SignupModal visible={isOpen} onClose={close}>
        <LoginScreenCore
          onBack={close}
          onForgotPassword={() => {
            close();
            QVAlert.show(`You can change your password by visiting ${contacts.website()}.`);
          }}
          onLogin={() => {
            close();
            navigator.go(PAGES.AUTH.LOGIN_PROGRESS);
          }}
        />
      </SignupModal>
    </>
  );
};
