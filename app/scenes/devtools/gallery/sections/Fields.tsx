import { useState } from "react";
import { View } from "react-native";
import { QVTextField } from "@/core/ui/fields/QVTextField";
import TextFieldIcon, { TextFieldIcon as FieldIcon } from "@/core/ui/fields/TextFieldIcon";
import { useStyles } from "@/core/ui/theme";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";

export const Fields = () => {
  const styles = useStyles(GalleryStyles);
  const [email, setEmail] = useState("ann@home");
  const [password, setPassword] = useState("secret words");
  const [name, setName] = useState("");
  const [search, setSearch] = useState("coffee");

  return (
    <GallerySection title="Fields">
      <View>
        <TextFieldIcon
          placeholder="Your Email"
          value={email}
          action={setEmail}
          icon={FieldIcon.EMAIL}
          keyboardType="email-address"
          message="This email address looks incomplete."
          isError
        />
        <TextFieldIcon
          placeholder="Password"
          value={password}
          action={setPassword}
          icon={FieldIcon.LOCK}
          isSecure
          message="At least six characters"
        />
        <TextFieldIcon placeholder="Name" value={name} action={setName} disableMessages />
      </View>
      <QVTextField
        placeholder="Search"
        value={search}
        action={setSearch}
        removeButton
        variantStyleWrapper={[styles.framed, { paddingLeft: 12 }]}
      />
    </GallerySection>
  );
};
