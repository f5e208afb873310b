import { usePreventRemove } from "@react-navigation/native";
import { useRef, useState } from "react";
import { ErrorManager } from "@/api/ErrorManager";
import { AuthFactory } from "@/auth/AuthFactory";
import { LoginCompletionController } from "@/auth/signIn/LoginCompletionController";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";

interface LoginFormOptions {
  /** Takes the place of what usually follows a sign-in. */
  onAuthAction?: () => void;
  onLoginCompleted?: () => void;
  /** Blocks the form while the server is asked. */
  setIsBlocked: (isBlocked: boolean) => void;
}

export type LoginForm = ReturnType<typeof useLoginForm>;

/** What the learner types, the way to the server, and from there on. */
export function useLoginForm({ onAuthAction, onLoginCompleted, setIsBlocked }: LoginFormOptions) {
  const navigator = useAppNavigator();
  const [controller] = useState(() => new LoginCompletionController());
  const [email, setEmail] = useState("");
  const [password, setPassword] = useState("");
  const [impersonateId, setImpersonateId] = useState("");
  const [isLoggingIn, setIsLoggingIn] = useState(false);
  const isRunning = useRef(false);
  const isComplete = Boolean(email.trim() && password.trim());

  // Who left now would be signed in all the same, on another page.
  usePreventRemove(isLoggingIn, () => {});

  const setIsRunning = (isNowRunning: boolean) => {
    isRunning.current = isNowRunning;
    setIsLoggingIn(isNowRunning);
    setIsBlocked(isNowRunning);
  };

  controller.setOnLoginComplete(onLoginCompleted).setShowProgress(() => {
    setIsRunning(false);
    navigator.go(PAGES.AUTH.LOGIN_PROGRESS);
  });

  const submit = async () => {
    if (!isComplete || isRunning.current) return;
    setIsRunning(true);
    try {
      const manager = AuthFactory.getLoginManager();
      const answer = await manager.login(email, password, impersonateId.trim());
      setPassword("");
      await controller.setAfterLoginAction(onAuthAction).completeAuthWithData(answer.user_data);
    } catch (error) {
      setIsRunning(false);
      new ErrorManager(error).log([LogTag.AUTH, LogTag.API]).showToUser();
    }
  };

  return {
    email,
    setEmail,
    password,
    setPassword,
    impersonateId,
    setImpersonateId,
    canSubmit: isComplete && !isLoggingIn,
    submit,
  };
}
