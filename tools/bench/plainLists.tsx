import "@expo/metro-runtime";
import { registerRootComponent } from "expo";
import { useState } from "react";
import { Button, FlatList, Image, ScrollView, StyleSheet, Text, View } from "react-native";

/** A separate app for comparison. It shows as many cards and rows as ours, but without our code. */

const PICTURE =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 4 3'%3E%3Crect width='4' height='3' fill='%23abc'/%3E%3C/svg%3E";

const numbersTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
const ITEMS = numbersTo(5000).map((id) => `A story about the number ${id}`);

const FIRST_CARDS = 3;

const picture = { uri: PICTURE };

const Card = ({ title }: { title: string }) => (
  <View style={styles.card}>
    <Image source={picture} style={styles.cardPicture} />
    <Text style={styles.title}>{title}</Text>
  </View>
);

/** Contains as many texts and pictures as a row in our app. */
const Row = ({ title }: { title: string }) => (
  <View style={styles.row}>
    <View>
      <Image source={picture} style={styles.rowPicture} />
      <Text style={styles.duration}>1:10</Text>
    </View>
    <View style={styles.facts}>
      <View style={styles.caption}>
        <Image source={picture} style={styles.icon} />
        <Text style={styles.title}>{title}</Text>
        <Image source={picture} style={styles.icon} />
      </View>
      <View style={styles.track}>
        <View style={styles.fill} />
        <Image source={picture} style={styles.marker} />
      </View>
      <Text>
        Beginner 1 • 20 Words • <Text style={styles.title}>40%</Text>
      </Text>
    </View>
  </View>
);

const Word = ({ title }: { title: string }) => (
  <View style={styles.row}>
    <View style={styles.facts}>
      <Text style={styles.title}>{title}</Text>
      <Text>
        (plural) (masculine) (noun) <Text style={styles.title}>its meaning</Text>
      </Text>
      <View style={styles.track}>
        <View style={styles.fill} />
      </View>
    </View>
    <View style={styles.facts}>
      <Image source={picture} style={styles.speaker} />
      <Image source={picture} style={styles.speaker} />
    </View>
  </View>
);

const Cards = () => (
  <ScrollView horizontal>
    {ITEMS.slice(0, FIRST_CARDS).map((title) => (
      <Card key={title} title={title} />
    ))}
  </ScrollView>
);

const Rows = () => (
  <FlatList data={ITEMS} renderItem={({ item }) => <Row title={item} />} keyExtractor={String} />
);

const Words = () => (
  <FlatList data={ITEMS} renderItem={({ item }) => <Word title={item} />} keyExtractor={String} />
);

const PAGES = { Cards, Rows, Words };

const PlainLists = () => {
  const [page, setPage] = useState<keyof typeof PAGES>();
  const Page = page && PAGES[page];
  return (
    <View style={styles.page}>
      <Button title="None" onPress={() => setPage(undefined)} />
      <Button title="Cards" onPress={() => setPage("Cards")} />
      <Button title="Rows" onPress={() => setPage("Rows")} />
      <Button title="Words" onPress={() => setPage("Words")} />
      {Page && <Page />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { height: "100%" },
  card: { width: 170, margin: 6 },
  cardPicture: { width: 170, height: 128, borderRadius: 10 },
  row: { flexDirection: "row", padding: 12, gap: 15, borderBottomWidth: 1 },
  rowPicture: { width: 110, height: 73, borderRadius: 8 },
  duration: { position: "absolute", right: 7, bottom: 9, color: "#fff", backgroundColor: "#000a" },
  facts: { flex: 1, gap: 6 },
  caption: { flexDirection: "row", gap: 6 },
  icon: { width: 18, height: 18 },
  speaker: { width: 36, height: 36, borderRadius: 18, alignSelf: "flex-end" },
  track: { height: 6, borderRadius: 5, backgroundColor: "#ddd" },
  fill: { width: "40%", height: 6, borderRadius: 5, backgroundColor: "green" },
  marker: { position: "absolute", left: "40%", bottom: 2, width: 12, height: 12 },
  title: { flexShrink: 1, fontWeight: "600", fontSize: 16 },
});

registerRootComponent(PlainLists);
