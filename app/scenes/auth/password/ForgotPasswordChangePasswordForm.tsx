import { useRef, useState } from "react";
import type { TextInput } from "react-native";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import TextFieldIcon, { TextFieldIcon as IconType } from "@/core/ui/fields/TextFieldIcon";
import { _ } from "@/i18n/_";
import { AuthLayout } from "../AuthLayout";

interface ForgotPasswordChangePasswordFormProps {
  failure?: string;
  onSubmit: (password: string, confirmed: string) => void;
}

const SHORTEST = APP_CONFIG.app.password_length;
const withoutSpaces = (text: string) => text.replace(/\s/g, "");

export const ForgotPasswordChangePasswordForm = ({
  failure,
  onSubmit,
}: ForgotPasswordChangePasswordFormProps) => {
  const confirmationField = useRef<TextInput>(null);
  const [password, setPassword] = useState("");
  const [confirmation, setConfirmation] = useState("");
  // Until the learner has left the field, a short password isn't shown as an error.
  const [isTouched, setIsTouched] = useState(false);

  const isShort = password.length < SHORTEST;
  const isDifferent = confirmation !== "" && confirmation !== password;
  const submit = () => {
    setIsTouched(true);
    if (isShort) return;
    if (password === confirmation) onSubmit(password, confirmation);
    else confirmationField.current?.focus();
  };

  return (
    <AuthLayout title="Choose a new password" description={`Include ${SHORTEST}+ characters`}>
      <TextFieldIcon
        icon={IconType.LOCK}
        value={password}
        action={(text) => setPassword(withoutSpaces(text))}
        placeholder="New Password"
        autoComplete="new-password"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmit={() => confirmationField.current?.focus()}
        onBlur={() => setIsTouched(true)}
        message={
          isTouched && isShort
            ? `It seems your password is too short. It should contain at least ${SHORTEST} characters.`
            : undefined
        }
        isError
        isSecure
        autofocus
      />
      <TextFieldIcon
        ref={confirmationField}
        icon={IconType.LOCK}
        value={confirmation}
        action={(text) => setConfirmation(withoutSpaces(text))}
        placeholder="Re-enter Password"
        autoComplete="new-password"
        returnKeyType="done"
        onSubmit={submit}
        message={isDifferent ? "Passwords do not match." : failure}
        isError
        isSecure
      />
      <RoundedButton title={_("Continue")} disabled={isShort || isDifferent} onPress={submit} />
    </AuthLayout>
  );
};
