/*
 * Shows the main tabs of the app and adds the one for courses only when the database has some for
 * the learner's level. The user's ID selects the storage for the tab last pressed, and the same
 * tab store also runs the course check. That check has three results: until it is known, neither
 * the courses tab nor the link handling exists; afterwards links are handled with or without the
 * tab. Presses save the tab, while the layout passes each current route name to the reporter,
 * however the tab was opened.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { useEffect, useMemo, useState } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { useStore } from "zustand";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { attempt } from "@/core/logging/attempt";
import { PAGES } from "@/core/routes/PAGES";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { useBreakpointValue, useStyles } from "@/core/ui/theme";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { uiText } from "@/i18n/uiText";
import { getTabIcon } from "@/navigation/stacks/tabs/getTabIcon";
import { getNonHeaderOptions, getOptions } from "@/navigation/stacks/tabs/tabOptions";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
// Imported directly, not with `lazyPage`, because the app opens with this page by default.
import { ExploreStack } from "./ExploreStack";
import { lazyPage } from "./lazyPage";
import { NavigationTabStoreManager } from "./tabs/NavigationTabStoreManager";
import { TabButton } from "./tabs/TabButton";
import { TabChangeReporter } from "./tabs/TabChangeReporter";

const Tabs = createBottomTabNavigator();

/**
 * The second argument renders nothing, since this component sits beside the tabs and isn't a page.
 */
const DeepLinkingService = lazyPage(
  async () => (await import("../lazyModules")).DeepLinkingService,
  () => null,
);
const CoursesStack = lazyPage(async () => (await import("../lazyModules")).CoursesStack);
const SearchStack = lazyPage(async () => (await import("../lazyModules")).SearchStack);
const MyContentStack = lazyPage(async () => (await import("../lazyModules")).MyContentStack);
const ProfilePage = lazyPage(async () => (await import("../lazyModules")).ProfilePage);

/**
 * Whether there is a tab for courses: only if there are any for the learner's level. Undefined
 * until the database has been checked.
 */
function useCoursesTab(tabStore: NavigationTabStoreManager): boolean | undefined {
  // Starts as undefined, which is different from false: the caller holds back link handling until
  // there is an answer.
  const [isShown, setIsShown] = useState<boolean>();
  const level = useStore(CurrentUserStore, (state) => state.level);
  // The effect below doesn't read this value. It is only there to repeat the check after a change
  // of language.
  const languageCode = useStore(CurrentLanguageStore, (state) => state.code);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each language has its own courses
  useEffect(() => {
    const levels = DifficultyLevelManager.getLevelPairs(level);
    // While a new check runs, the previous answer stays, so the tab doesn't vanish and come back
    // when the result is the same.
    void attempt("Looking for courses", () =>
      tabStore.setDifficultyLevel(levels).reload(setIsShown),
    ).then(() => setIsShown((answer = false) => answer));
  }, [tabStore, level, languageCode]);
  return isShown;
}

export const MainTabNavigation = () => {
  const styles = useStyles(RootNavigationStyles);
  // Labels are below the icons on narrow screens and beside them from the larger breakpoint on.
  const labelPosition = useBreakpointValue({ S_0: "below-icon", L_744: "beside-icon" } as const);
  const navigator = useAppNavigator();
  const userId = useStore(CurrentUserStore, (state) => state.id);
  // Keep the same object until the user changes. The course check depends on it, so a new one for
  // each render would repeat the database query each time.
  const tabStore = useMemo(
    () => new NavigationTabStoreManager(StorageFactory.getDefault().setUserId(userId)),
    [userId],
  );
  const isCoursesTabShown = useCoursesTab(tabStore);

  return (
    <>
      {/* A link may open the courses, so handle links only after their tab has been created. */}
      {isCoursesTabShown !== undefined && <DeepLinkingService />}
      <Tabs.Navigator
        initialRouteName={tabStore.getSavedNavigationTab()}
        backBehavior="initialRoute"
        // If the current tab disappears, open the first tab, not the one that was visited before.
        UNSTABLE_router={(router) => ({
          // Also runs when the courses tab appears. The current tab then stays open, and only the
          // history is emptied. The state is copied because the router's state mustn't be modified
          // in place.
          getStateForRouteNamesChange: (state, options) =>
            router.getStateForRouteNamesChange({ ...state, history: [] }, options),
        })}
        layout={({ state, children }) => (
          <>
            <TabChangeReporter routeName={state.routes[state.index]?.name} />
            {children}
          </>
        )}
        // In landscape, leave room for the phone's navigation buttons and camera at the sides.
        screenLayout={({ children }) => (
          <SafeAreaView edges={["left", "right"]} style={styles.page}>
            {children}
          </SafeAreaView>
        )}
        screenOptions={({ route }) => ({
          headerStyle: styles.header,
          headerTitleStyle: styles.headerTitle,
          tabBarStyle: styles.tabBar,
          tabBarItemStyle: styles.tabItem,
          tabBarIconStyle: styles.tabIconBox,
          tabBarButton: (button) => <TabButton {...button} />,
          tabBarLabelPosition: labelPosition,
          // Reads the current language whenever the icon is rendered, not once for the whole
          // navigator.
          tabBarIcon: ({ focused }) =>
            getTabIcon(route.name, focused, LanguageFactory.getCurrent()),
        })}
        screenListeners={({ route }) => ({
          // Sent only when a tab is pressed. A tab that opens through a link, or because the
          // current one disappeared, isn't saved as the one to start with next time.
          tabPress: () => {
            navigator.onTabPress(route.name);
            tabStore.setNavigationTab(route.name);
          },
        })}
      >
        {isCoursesTabShown && (
          <Tabs.Screen
            name={PAGES.COURSES.INDEX}
            component={CoursesStack}
            options={getNonHeaderOptions(uiText("Courses"))}
          />
        )}
        <Tabs.Screen
          name={PAGES.EXPLORE.INDEX}
          component={ExploreStack}
          options={getNonHeaderOptions(uiText("Explore"))}
        />
        <Tabs.Screen
          name={PAGES.SEARCH.INDEX}
          component={SearchStack}
          options={getNonHeaderOptions(uiText("Search"))}
        />
        <Tabs.Screen
          name={PAGES.MY_CONTENT.INDEX}
          component={MyContentStack}
          options={getNonHeaderOptions(uiText("My Content"))}
        />
        <Tabs.Screen
          name={PAGES.PROFILE}
          component={ProfilePage}
          options={getOptions(uiText("Profile"))}
        />
      </Tabs.Navigator>
    </>
  );
};
