/*
 * Builds the navigation for signed-out users: welcome, login, sign-up and password pages, plus two
 * fast routes for developers. The welcome page is imported directly, while the others load on
 * demand. Both the sign-up page and the login progress page end by calling the same callback,
 * which hands control back to the parent.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { DevTools } from "@/core/developer/DevTools";
import { PAGES } from "@/core/routes/PAGES";
import { WelcomePage } from "@/scenes/auth/WelcomePage";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { lazyPage } from "./lazyPage";
import { paramOf } from "./paramOf";

/**
 * `isSignedIn` selects the first page only. The navigator reads its initial route when it is
 * mounted, so a later change of this value doesn't move the user to another page.
 */
interface AuthStackProps {
  /** True if only the last step of the sign-in is left: loading the learner's data. */
  isSignedIn: boolean;
  /** Opens the signed-in part of the app. */
  onAuthCompleted: () => void;
}

/**
 * Created once, outside the component. A navigator created while rendering would be a new
 * component type each time, and its pages would lose their state.
 */
const Stack = createNativeStackNavigator();

const LoginScreen = lazyPage(async () => (await import("../lazyModules")).LoginScreen);
/**
 * Rendered through a function in the navigator, not passed as `component`, because it needs the
 * `onComplete` callback as a prop.
 */
const LoginProgressScene = lazyPage(
  async () => (await import("../lazyModules")).LoginProgressScene,
);
const SignupScene = lazyPage(async () => (await import("../lazyModules")).SignupScene);
/**
 * Serves two routes. For the one that changes the password, the `code` parameter identifies the
 * page, so a different code opens a new page instead of reusing one with the old code.
 */
const ForgotPasswordScreen = lazyPage(
  async () => (await import("../lazyModules")).ForgotPasswordScreen,
);
/**
 * The routes of this page and the next exist only while developer tools are available, so navigate
 * to them only then.
 */
const FastLogin = lazyPage(async () => (await import("../lazyModules")).AuthDevToolsAnyLoginScreen);
const FastSignup = lazyPage(
  async () => (await import("../lazyModules")).AuthDevToolFastSignup,
  () => null,
);

const WITHOUT_ANIMATION = { animation: "none" } as const;
/**
 * Keeps the page below visible, which an ordinary page of the stack would cover.
 */
const OVER_THE_PAGE = { ...WITHOUT_ANIMATION, presentation: "containedTransparentModal" } as const;

/** The pages for users who aren't signed in. */
export const AuthStack = ({ isSignedIn, onAuthCompleted }: AuthStackProps) => (
  <NavigationTree>
    <Stack.Navigator
      initialRouteName={isSignedIn ? PAGES.AUTH.LOGIN_PROGRESS : PAGES.AUTH.WELCOME}
      screenOptions={{ headerShown: false }}
    >
      <Stack.Screen name={PAGES.AUTH.WELCOME} component={WelcomePage} />
      <Stack.Screen name={PAGES.AUTH.LOGIN} component={LoginScreen} />
      <Stack.Screen name={PAGES.AUTH.LOGIN_PROGRESS}>
        {() => <LoginProgressScene onComplete={onAuthCompleted} />}
      </Stack.Screen>
      <Stack.Screen name={PAGES.AUTH.SIGNUP}>
        {() => <SignupScene onSignupComplete={onAuthCompleted} />}
      </Stack.Screen>
      <Stack.Screen name={PAGES.AUTH.FORGOT_PASSWORD} component={ForgotPasswordScreen} />
      <Stack.Screen
        name={PAGES.AUTH.CHANGE_PASSWORD}
        component={ForgotPasswordScreen}
        getId={paramOf("code")}
        options={WITHOUT_ANIMATION}
      />
      {DevTools.getCurrent() && (
        <Stack.Group>
          <Stack.Screen name={PAGES.AUTH.FAST_LOGIN} component={FastLogin} />
          <Stack.Screen
            name={PAGES.AUTH.FAST_SIGNUP}
            component={FastSignup}
            options={OVER_THE_PAGE}
          />
        </Stack.Group>
      )}
    </Stack.Navigator>
  </NavigationTree>
);
