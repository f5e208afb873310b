/*
 * Registers three pages in one native stack. The explore list is registered first, so the stack
 * opens with it, and the other two pages are pushed over it by route name.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { PAGES } from "@/core/routes/PAGES";
import { InBetweenPlaylist } from "@/scenes/myContent/InBetweenPlaylist";
import { MyContentDataList } from "@/scenes/myContent/MyContentDataList";
import { MyContentExploreList } from "@/scenes/myContent/MyContentExploreList";

/**
 * Created once per module, because a navigator created while rendering would be a new component
 * type each time and lose its history.
 */
const Stack = createNativeStackNavigator();
const { MY_CONTENT } = PAGES;

/** The pages of the "My Content" tab. Each page renders its own header. */
export const MyContentStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={MY_CONTENT.STACK} component={MyContentExploreList} />
    <Stack.Screen name={MY_CONTENT.LIST} component={MyContentDataList} />
    <Stack.Screen name={MY_CONTENT.PLAYLIST_ENTITY} component={InBetweenPlaylist} />
  </Stack.Navigator>
);
