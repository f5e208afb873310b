import { useEffect } from "react";
import { inBackground } from "@/api/inBackground";
import { DevTools } from "@/core/developer/DevTools";
import { PAGES } from "@/core/routes/PAGES";
import { DeepLinkingService } from "@/scenes/shared/links/DeepLinkingService";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { LoginScreenCore } from "./LoginScreenCore";

interface LoginScreenProps {
  onLoginCompleted: () => void;
}

export const LoginScreen = ({ onLoginCompleted }: LoginScreenProps) => {
  const navigator = useAppNavigator();
  useEffect(() => {
    inBackground(EventSenderFactory.getEventsCollector().sendEvent("Viewed Log In Screen"));
  }, []);

  return (
    <>
      <DeepLinkingService />
      <LoginScreenCore
        devTools={DevTools.getCurrent()}
        onForgotPasswordPress={() => navigator.go(PAGES.AUTH.FORGOT_PASSWORD)}
        onSignupNeeded={() => navigator.go(PAGES.AUTH.SIGNUP)}
        onLoginCompleted={onLoginCompleted}
      />
    </>
  );
};
