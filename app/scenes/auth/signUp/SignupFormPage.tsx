import { useState } from "react";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { AuthFactory } from "@/auth/AuthFactory";
import { AuthManager } from "@/auth/AuthManager";
import type { AppleAuthResult } from "@/auth/login/AppleAuthManager";
import { EmailChecker } from "@/auth/signUp/EmailChecker";
import { LogTag } from "@/core/shared/LogTag";
import { SignupEmailPage, SignupPasswordPage } from "./SignupForms";

interface SignupFormPageProps {
  toggleLoading: (isLoading: boolean) => void;
  /** Called when the account has been created and the learner is signed in. */
  onComplete: () => void;
  /** Called if the learner already had an account. The rest of the sign-up is skipped. */
  onAuthFinished: () => void;
}

/** Asks for the email address, then for the password, and creates the account. */
export const SignupFormPage = (props: SignupFormPageProps) => {
  const { toggleLoading, onComplete, onAuthFinished } = props;
  const [isPasswordAsked, setIsPasswordAsked] = useState(false);
  const [isSignedUp, setIsSignedUp] = useState(false);

  const checkEmail = async (email: string) => {
    toggleLoading(true);
    const refusal = await new EmailChecker().check(email);
    toggleLoading(false);
    if (refusal) return refusal;
    AuthManager.getInstance().setEmail(email);
    setIsPasswordAsked(true);
  };

  const signUp = async (password: string) => {
    const signup = AuthManager.getInstance();
    signup.setPassword(password);
    toggleLoading(true);
    try {
      await AuthFactory.getSignupManager().signup(signup.getSignupData());
    } catch (error) {
      return new ErrorManager(error).log([LogTag.AUTH]).getMessage(true);
    } finally {
      toggleLoading(false);
    }
    setIsSignedUp(true);
    onComplete();
  };

  const goOnWithApple = ({ isNewUser }: AppleAuthResult) => {
    if (isNewUser) return onComplete();
    inBackground(AuthFactory.getLoginCompletionManager().finishLogin(), [LogTag.AUTH]);
    onAuthFinished();
  };

  // Removes the form, which contains the password, because the next steps may take a while.
  if (isSignedUp) return null;
  return isPasswordAsked ? (
    <SignupPasswordPage onSubmit={signUp} />
  ) : (
    <SignupEmailPage onSubmit={checkEmail} onApple={goOnWithApple} toggleLoading={toggleLoading} />
  );
};
