import { StyleSheet, Text } from "react-native";

/** Screen readers say it whenever it changes; the eye has other signs of it. */
export const SpokenNews = ({ text }: { text: string }) => (
  <Text role="status" aria-live="polite" numberOfLines={1} style={styles.text}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  text: { position: "absolute", width: 1, height: 1, overflow: "hidden", color: "transparent" },
});
