import { useRoute } from "@react-navigation/native";
import { ScrollView, Text, View } from "react-native";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { PlaceholderStyles } from "./PlaceholderStyles";

/** Stands where a page is still to be built and tells developers how it was opened. */
export const PlaceholderPage = () => {
  const styles = useStyles(PlaceholderStyles);
  const { name, params = {} } = useRoute();
  useAppNavigator();

  return (
    <View style={styles.page}>
      <NavigationHeader title={name} showLine />
      <ScrollView contentContainerStyle={styles.content}>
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
