import { useEffect, useState } from "react";
import { DevTools } from "@/core/developer/DevTools";
import { PAGES } from "@/core/routes/PAGES";
import { DevToolsFastSignupController } from "@/devtools/DevToolsFastSignupController";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { DevToolsSettingsWindow } from "../window/DevToolsSettingsWindow";

/** Lets developers shorten the sign-up before they start it. */
export const AuthDevToolFastSignup = () => {
  const navigator = useAppNavigator();
  const [controller] = useState(
    () => new DevToolsFastSignupController(DevTools.getCurrent() ?? new DevTools()),
  );
  const [rows, setRows] = useState(() => controller.getData());
  useEffect(() => void controller.setUpdater(setRows), [controller]);

  const close = () => void navigator.back();
  const start = () => {
    close();
    navigator.go(PAGES.AUTH.SIGNUP);
  };
  return (
    <DevToolsSettingsWindow
      title="Signup Settings"
      settingsKeysList={rows}
      onClose={close}
      button={{ title: "Start Signup", onPress: start }}
    />
  );
};
