/*
 * Puts the search pages into one native stack that opens with `SearchList`, the first screen
 * registered. The title and grammar results are separate routes that render the same component, so
 * a change to `SearchContentList` affects both.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { PAGES } from "@/core/routes/PAGES";
import { SearchContentList } from "@/scenes/search/SearchContentList";
import { SearchDefinitionsList } from "@/scenes/search/SearchDefinitionsList";
import { SearchList } from "@/scenes/search/SearchList";

const Stack = createNativeStackNavigator();

export const SearchStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={PAGES.SEARCH.STACK} component={SearchList} />
    <Stack.Screen name={PAGES.SEARCH.DEFINITIONS} component={SearchDefinitionsList} />
    <Stack.Screen name={PAGES.SEARCH.CONTENT_TITLE} component={SearchContentList} />
    <Stack.Screen name={PAGES.SEARCH.CONTENT_GRAMMAR} component={SearchContentList} />
  </Stack.Navigator>
);
