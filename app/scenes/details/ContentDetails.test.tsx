import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen, waitFor } from "@testing-library/react";
import { PAGES } from "@/core/routes/PAGES";
import { AlertHost } from "@/core/ui/alert/AlertHost";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { installDatabase } from "@/database/testing/installDatabase";
import { ListExploreCell } from "@/scenes/shared/cells/ListExploreCell";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { ContentDetails } from "./ContentDetails";

const Stack = createNativeStackNavigator();

const [removed] = EntityCreator.getListWithDatabaseData([
  { PK: 404, TYPE: "video", TITLE: "Cats" },
]);
const Card = () => removed && <ListExploreCell entity={removed} />;

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("pressing the card of a removed video shows a message and closes the page", async () => {
  await installDatabase();
  render(
    <NavigationTree>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="List" component={Card} />
        <Stack.Screen name={PAGES.CONTENT.STACK} component={ContentDetails} />
      </Stack.Navigator>
      <AlertHost />
    </NavigationTree>,
  );
  fireEvent.click(screen.getByRole("button", { name: "Cats" }));
  await screen.findByText(/not available right now/);
  await waitFor(() => expect(screen.queryByRole("button", { name: "Back" })).toBeNull());
});
