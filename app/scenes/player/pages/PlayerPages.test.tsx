import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen } from "@testing-library/react";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ContentType } from "@/database/content/ContentType";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import { PlayerController } from "@/player/control/PlayerController";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { PlayerPages } from "./PlayerPages";

const Stack = createNativeStackNavigator();

test("if the words of the captions can't be read, the learner can try again", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const controller = new PlayerController({ id: 1, type: "video" } as ContentType);
  vi.spyOn(controller, "loadCaptions").mockResolvedValue([
    { id: 1, translation: "Good morning!" } as CaptionType,
  ]);
  vi.spyOn(controller, "loadHighlightedDefinitionIDs").mockResolvedValue([]);
  vi.spyOn(WordsFetcher.prototype, "fetchWordsByCaptionsIDs")
    .mockRejectedValueOnce(new Error("The database is locked"))
    .mockResolvedValue([]);
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Page">
          {() => <PlayerPages controller={controller} onWordPress={async () => false} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationTree>,
  );
  await screen.findByText("Error downloading caption data");
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  await screen.findByText("Good morning!");
});
