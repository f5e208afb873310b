import { useState } from "react";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { AuthFactory } from "@/auth/AuthFactory";
import { AuthManager } from "@/auth/AuthManager";
import type { AppleAuthResult } from "@/auth/signIn/AppleAuthManager";
import { EmailChecker } from "@/auth/signUp/EmailChecker";
import { LogTag } from "@/core/shared/LogTag";
import { SignupEmailPage, SignupPasswordPage } from "./SignupForms";

interface SignupFormPageProps {
  toggleLoading: (isLoading: boolean) => void;
  /** The account is made and signed in. */
  onComplete: () => void;
  /** The learner had an account already, and nothing is left to ask. */
  onAuthFinished: () => void;
}

/** Makes the account: first the email, then the password. */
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

  // What follows can take a while: the form, and the password with it, is gone by then.
  if (isSignedUp) return null;
  return isPasswordAsked ? (
    <SignupPasswordPage onSubmit={signUp} />
  ) : (
    <SignupEmailPage onSubmit={checkEmail} onApple={goOnWithApple} toggleLoading={toggleLoading} />
  );
};
