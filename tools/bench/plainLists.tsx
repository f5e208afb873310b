import "@expo/metro-runtime";
import { registerRootComponent } from "expo";
import { useState } from "react";
import { Button, FlatList, Image, ScrollView, StyleSheet, Text, View } from "react-native";

/** An application of its own: what the framework needs for as many cards and rows without data. */

const PICTURE =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 4 3'%3E%3Crect width='4' height='3' fill='%23abc'/%3E%3C/svg%3E";

const numbersTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
const ITEMS = numbersTo(5000).map((id) => `A story about the number ${id}`);

const SECTIONS = [0, 1, 2, 3, 4];
const CARDS_EACH = 3;

const Item = ({ title, isCard = false }: { title: string; isCard?: boolean }) => (
  <View style={isCard ? styles.card : styles.row}>
    <Image source={{ uri: PICTURE }} style={isCard ? styles.cardPicture : styles.rowPicture} />
    <View>
      <Text style={styles.title}>{title}</Text>
      {!isCard && <Text>Beginner 1 • 20 Words • 0%</Text>}
    </View>
  </View>
);

const Cards = () => (
  <ScrollView>
    {SECTIONS.map((section) => (
      <View key={section}>
        <Text role="heading">Section {section}</Text>
        <ScrollView horizontal>
          {ITEMS.slice(0, CARDS_EACH).map((title) => (
            <Item key={title} title={title} isCard />
          ))}
        </ScrollView>
      </View>
    ))}
  </ScrollView>
);

const Rows = () => (
  <FlatList data={ITEMS} renderItem={({ item }) => <Item title={item} />} keyExtractor={String} />
);

const PAGES = { Cards, Rows };

const PlainLists = () => {
  const [page, setPage] = useState<keyof typeof PAGES>();
  const Page = page && PAGES[page];
  return (
    <View style={styles.page}>
      <Button title="None" onPress={() => setPage(undefined)} />
      <Button title="Cards" onPress={() => setPage("Cards")} />
      <Button title="Rows" onPress={() => setPage("Rows")} />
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
  title: { fontWeight: "600", fontSize: 16 },
});

registerRootComponent(PlainLists);
