import { useRoute } from "@react-navigation/native";
import { Image } from "expo-image";
import type { ReactNode } from "react";
import { ScrollView, Text, View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { PAGE_TITLES } from "./PAGE_TITLES";
import { PlaceholderStyles } from "./PlaceholderStyles";

interface PlaceholderPageProps {
  /** Null where the page needs none. */
  header?: ReactNode;
}

/** The code that sets a new password is for no eyes. */
const asText = (key: string, value: unknown) => (key === "code" ? "***" : JSON.stringify(value));

/** Stands where a page is still to come. Its last lines tell developers how it was opened. */
export const PlaceholderPage = ({ header }: PlaceholderPageProps) => {
  const styles = useStyles(PlaceholderStyles);
  const { name, params = {} } = useRoute();
  useAppNavigator(); // It notes which page is in front.
  const title = PAGE_TITLES[name];
  const howOpened = Object.entries(params).map(([key, value]) => `${key}: ${asText(key, value)}`);

  return (
    <View style={styles.page}>
      {header === undefined ? <NavigationHeader /> : header}
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={IMAGE_ASSETS.ICO_SMILE_POSITIVE} aria-hidden style={styles.picture} />
        {title !== undefined && (
          <Text role="heading" style={styles.title}>
            {_(title)}
          </Text>
        )}
        <Text style={styles.text}>
          {_("This page isn't ready yet. It comes with a next version.")}
        </Text>
        <Text style={styles.howOpened}>{[name, ...howOpened].join("\n")}</Text>
      </ScrollView>
    </View>
  );
};
