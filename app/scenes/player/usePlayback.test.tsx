import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useFailure } from "./usePlayback";

const Stack = createNativeStackNavigator();
const tell = vi.fn();
let navigator: AppNavigator;
let fail: (reason: string) => void;

const Page = () => {
  navigator = useAppNavigator();
  return null;
};
const Player = () => {
  const own = useAppNavigator();
  fail = useFailure((reason: string) => {
    tell(reason);
    own.back();
  });
  return null;
};

test("a player covered by another page only reports an error when the learner returns", async () => {
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name={PAGES.EXPLORE.INDEX} component={Page} />
        <Stack.Screen name={PAGES.PLAYER.INDEX} component={Player} />
        <Stack.Screen name={PAGES.PLAYER.SUBTITLES} component={Page} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  const list = navigator;
  await act(async () => void list.go(PAGES.PLAYER.INDEX, {}));
  await act(async () => void list.go(PAGES.PLAYER.SUBTITLES, { showAutoPause: true }));
  await act(async () => {
    fail("silent");
    fail("broken");
  });
  expect(tell).not.toHaveBeenCalled();
  expect(list.getCurrentName()).toBe(PAGES.PLAYER.SUBTITLES);

  await act(async () => void navigator.back());
  expect(tell.mock.calls).toEqual([["silent"]]);
  expect(list.getCurrentName()).toBe(PAGES.EXPLORE.INDEX);
});
