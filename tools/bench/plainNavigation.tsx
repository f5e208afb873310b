import "@expo/metro-runtime";
import { NavigationContainer, useNavigation } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { registerRootComponent } from "expo";
import { Button, Text, View } from "react-native";

/** A separate app for comparison: opens an empty page with the same navigation library. */

const Stack = createNativeStackNavigator<{ List: undefined; Empty: undefined }>();

const List = () => {
  const navigation = useNavigation<{ navigate: (name: string) => void }>();
  return <Button title="Open" onPress={() => navigation.navigate("Empty")} />;
};

const Empty = () => {
  const navigation = useNavigation();
  return (
    <View role="dialog">
      <Text>Nothing else</Text>
      <Button title="Back" onPress={() => navigation.goBack()} />
    </View>
  );
};

registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false, animation: "none" }}>
      <Stack.Screen name="List" component={List} />
      <Stack.Screen
        name="Empty"
        component={Empty}
        options={{ presentation: "containedTransparentModal" }}
      />
    </Stack.Navigator>
  </NavigationContainer>
));
