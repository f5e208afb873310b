import { useRef, useState } from "react";
import { ErrorManager } from "@/api/ErrorManager";
import { AuthFactory } from "@/auth/AuthFactory";
import type { LoginCompletionController } from "@/auth/signIn/LoginCompletionController";
import { LogTag } from "@/core/shared/LogTag";

interface LoginFormOptions {
  controller: LoginCompletionController;
  onAuthAction?: () => void;
  /** Blocks the form while the server is asked. */
  setIsBlocked: (isBlocked: boolean) => void;
}

/** What the learner types, and the way to the server. */
export function useLoginForm({ controller, onAuthAction, setIsBlocked }: LoginFormOptions) {
  const [email, setEmail] = useState("");
  const [password, setPassword] = useState("");
  const [impersonateId, setImpersonateId] = useState("");
  const [isLoggingIn, setIsLoggingIn] = useState(false);
  const isRunning = useRef(false);

  const setIsRunning = (isNowRunning: boolean) => {
    isRunning.current = isNowRunning;
    setIsLoggingIn(isNowRunning);
    setIsBlocked(isNowRunning);
  };

  const isComplete = Boolean(email.trim() && password.trim());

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
    end: () => setIsRunning(false),
  };
}
