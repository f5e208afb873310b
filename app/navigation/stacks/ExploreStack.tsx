/*
 * Stacks the explore page and the list that opens from it, both without a header.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { PAGES } from "@/core/routes/PAGES";
import { ExplorePage } from "@/scenes/explore/ExplorePage";
import { lazyPage } from "./lazyPage";

const Stack = createNativeStackNavigator();

/**
 * Loaded on demand, unlike the explore page, which is imported directly to be ready at the start.
 */
const ExploreDataList = lazyPage(async () => (await import("../lazyModules")).ExploreDataList);

export const ExploreStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={PAGES.EXPLORE.STACK} component={ExplorePage} />
    <Stack.Screen name={PAGES.EXPLORE.LIST} component={ExploreDataList} />
  </Stack.Navigator>
);
