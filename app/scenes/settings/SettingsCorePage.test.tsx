/*
 * Checks that the level's name stays English while the title of its row is translated. The
 * language is switched before rendering, as the page gets its texts while it renders.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render, screen } from "@testing-library/react";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { showTextsIn } from "@/i18n/showTextsIn";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { SettingsCorePage } from "./SettingsCorePage";

const Stack = createNativeStackNavigator();

test("the level is shown in English, even if the interface is in another language", async () => {
  const englishForJapanese = LanguageFactory.getByCode("en-ja");
  if (englishForJapanese) await showTextsIn(englishForJapanese);
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Settings" component={SettingsCorePage} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  // Proves that the switch worked: without this check, the next one could pass in an English
  // interface too. getByText throws if the text is missing.
  screen.getByText("レベル");
  screen.getByText("Beginner");
});
