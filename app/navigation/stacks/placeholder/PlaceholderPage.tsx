import { useRoute } from "@react-navigation/native";
import type { ReactNode } from "react";
import { ScrollView, Text, View } from "react-native";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { PlaceholderStyles } from "./PlaceholderStyles";

interface PlaceholderPageProps {
  /** Null where a bar stands already. */
  header?: ReactNode;
}

/** Stands where a page is still to be built and tells developers how it was opened. */
export const PlaceholderPage = ({ header }: PlaceholderPageProps) => {
  const styles = useStyles(PlaceholderStyles);
  const { name, params = {} } = useRoute();
  useAppNavigator();

  return (
    <View style={styles.page}>
      {header === undefined ? <NavigationHeader showLine /> : header}
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.name}>
          {name}
        </Text>
        {Object.entries(params).map(([key, value]) => (
          <View key={key} style={styles.row}>
            <Text style={styles.key}>{key}</Text>
            <Text style={styles.value}>{JSON.stringify(value, null, 2)}</Text>
          </View>
        ))}
      </ScrollView>
    </View>
  );
};
