import { useState } from "react";
import { Text } from "react-native";
import { contacts } from "@/core/config/contacts";
import { StringHelper } from "@/core/helpers/StringHelper";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import TextFieldIcon, { TextFieldIcon as IconType } from "@/core/ui/fields/TextFieldIcon";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { B, Link, P } from "@/scenes/shared/legal/LegalText";
import { LiveRegion } from "@/scenes/shared/text/LiveRegion";
import { AuthLayout } from "../AuthLayout";

interface EmailFormProps {
  failure?: string;
  onSend: (email: string) => Promise<void>;
}

export const ForgotPasswordEmailForm = ({ failure, onSend }: EmailFormProps) => {
  const [email, setEmail] = useState("");
  const [isInvalid, setIsInvalid] = useState(false);

  const submit = async () => {
    const isValid = StringHelper.getEmailRegex().test(email);
    setIsInvalid(!isValid);
    if (isValid) await onSend(email);
  };

  return (
    <AuthLayout
      title="Forgot password?"
      description="Enter the email you used to sign up and we'll send you instructions to reset your password."
    >
      <TextFieldIcon
        icon={IconType.EMAIL}
        value={email}
        action={setEmail}
        placeholder={_("Your Email")}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="done"
        onSubmit={submit}
        message={isInvalid ? "It seems this email address is invalid." : failure}
        isError
        autofocus
      />
      <RoundedButton title={_("Continue")} onPress={submit} />
    </AuthLayout>
  );
};

interface InfoProps {
  email: string;
  failure?: string;
  onResend: () => void;
}

export const ForgotPasswordInfo = ({ email, failure, onResend }: InfoProps) => {
  const styles = useStyles(InfoStyles);
  const mail = `mailto:${contacts.supportEmail()}?cc=${encodeURIComponent(email)}`;
  return (
    <AuthLayout title="Check your email">
      <P style={styles.text}>
        A link to reset your password has been sent to <B>{email}</B>. If it hasn't shown up yet,
        please, <Link url={mail} text="contact us" style={styles.link} /> or{" "}
        <Link onPress={onResend} text="click here to resend the email" style={styles.link} />
      </P>
      <LiveRegion text={failure ?? ""} />
      {!!failure && <Text style={[styles.text, styles.failure]}>{failure}</Text>}
    </AuthLayout>
  );
};

const InfoStyles = createStyleSheet(({ colors, fonts }) => ({
  text: {
    fontSize: fonts.size.l,
    lineHeight: { S_0: 28, L_744: 34, XXL_1024: 42 },
    textAlign: "center",
  },
  link: { fontSize: fonts.size.l },
  failure: { color: colors.error },
}));
