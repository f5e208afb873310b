import { StyleSheet, Text, View } from "react-native";

/** An invisible text that screen readers announce whenever it changes. */
export const LiveRegion = ({ text }: { text: string }) => (
  <View collapsable={false} role="status" aria-live="polite" style={styles.place}>
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  place: { position: "absolute", width: 1, height: 1, overflow: "hidden" },
  text: { color: "transparent" },
});
