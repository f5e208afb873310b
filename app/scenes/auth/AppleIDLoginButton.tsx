/*
 * Draws a button that runs the Apple sign-in and reports to its parent through callbacks. Loading
 * is switched on before the request and off after it, whether it succeeds or fails.
 */
import { ErrorManager } from "@/api/ErrorManager";
import { AuthFactory } from "@/auth/AuthFactory";
import type { AppleAuthResult } from "@/auth/login/AppleAuthManager";
import { LogTag } from "@/core/shared/LogTag";
import { RBIconType, RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { appleId } from "@/platform/appleId";

interface AppleIDLoginButtonProps {
  title: string;
  toggleLoading: (isLoading: boolean) => void;
  completedSuccess: (result: AppleAuthResult) => void;
}

/** Renders nothing on devices without "Sign in with Apple". */
export const AppleIDLoginButton = (props: AppleIDLoginButtonProps) => {
  const { title, toggleLoading, completedSuccess } = props;
  // Returning early is possible because no hook is called in this component. A hook added below
  // would run on some devices only.
  if (!appleId.isAvailable()) return null;

  const signIn = async () => {
    toggleLoading(true);
    try {
      const useTemporaryAuthorizationMethodForAndroid = false;
      const manager = AuthFactory.getAppleAuthManager({
        useTemporaryAuthorizationMethodForAndroid,
      });
      // Runs while loading is still on. An error thrown directly by the callback is handled like a
      // failed sign-in.
      completedSuccess(await manager.auth());
    } catch (error) {
      new ErrorManager(error).log([LogTag.AUTH]).showToUser();
    } finally {
      toggleLoading(false);
    }
  };
  return <RoundedButton title={title} icon={RBIconType.APPLE} onPress={signIn} outlined />;
};
