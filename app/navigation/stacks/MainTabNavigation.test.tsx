/*
 * Renders the real tab navigator with most of its pages replaced, and checks what happens when a
 * change of level removes the tab that is open. It follows both the selected tab and the tab names
 * sent as screen views.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react";
import { PAGES } from "@/core/routes/PAGES";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { ScreenViewingEventSender } from "@/sync/events/ScreenViewingEventSender";
import { MainTabNavigation } from "./MainTabNavigation";
import { NavigationTabStoreManager } from "./tabs/NavigationTabStoreManager";

/** Replaces the pages that this test doesn't need. */
vi.mock("../lazyModules", () => ({
  EventSenderFactory,
  CoursesStack: () => null,
  DeepLinkingService: () => null,
  SearchStack: () => null,
}));

const Root = createNativeStackNavigator();

test("the Explore tab opens if the current tab disappears", {
  timeout: 20_000,
}, async () => {
  // The first check finds courses, so their tab appears. The second, caused by the new level
  // below, finds none and removes it.
  vi.spyOn(CoursesFetcher.prototype, "isAnyCourseExists")
    .mockResolvedValueOnce(true)
    .mockResolvedValueOnce(false);
  const report = vi.spyOn(ScreenViewingEventSender.prototype, "send").mockResolvedValue();
  const { id } = CurrentUserStore.getState();
  // The navigator reads the saved tab from the storage of the current user, so write it under the
  // same ID, before rendering.
  const tabStore = new NavigationTabStoreManager(StorageFactory.getDefault().setUserId(id));
  tabStore.setNavigationTab(PAGES.SEARCH.INDEX);

  render(
    <NavigationTree>
      <Root.Navigator screenOptions={{ headerShown: false }}>
        <Root.Screen name="Tabs" component={MainTabNavigation} />
      </Root.Navigator>
    </NavigationTree>,
  );
  await screen.findByRole("tab", { name: "Search", selected: true });
  // Search is now the previously visited tab. This shows that the navigator opens Explore instead
  // of going back.
  fireEvent.click(await screen.findByRole("tab", { name: "Courses" }));
  await screen.findByRole("tab", { name: "Courses", selected: true });
  // The level is a dependency of the course check, so this starts the second one.
  act(() => CurrentUserStore.setState({ level: 5 }));
  await screen.findByRole("tab", { name: "Explore", selected: true });
  const reported = () => report.mock.calls.map(([tab]) => tab);
  // Search is missing from the list because the tab that is open at the start isn't reported.
  await vi.waitFor(() => expect(reported()).toEqual([PAGES.COURSES.INDEX, PAGES.EXPLORE.INDEX]), {
    timeout: 10_000,
  });
});
