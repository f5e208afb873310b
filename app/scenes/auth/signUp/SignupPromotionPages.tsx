import { useState } from "react";
import { AuthManager } from "@/auth/AuthManager";
import { ATTStatusManager } from "@/auth/consent/ATTStatusManager";
import { attempt } from "@/core/logging/attempt";
import { SignupPromotion, SignupPromotionType } from "./SignupPromotion";

interface PromotionPageProps {
  onComplete: () => void;
}

/**
 * Explains why the app wants to track the learner, then opens the system's dialog that asks for it.
 */
export const SignupAttPage = ({ onComplete }: PromotionPageProps) => {
  const [isAsking, setIsAsking] = useState(false);
  const ask = async () => {
    setIsAsking(true);
    await attempt("Asking for consent", () => new ATTStatusManager().requestATT());
    onComplete();
  };
  return (
    <SignupPromotion type={SignupPromotionType.ATT} onContinue={ask} isButtonDisabled={isAsking} />
  );
};

const { AFTERWORD_1, AFTERWORD_2, AFTERWORD_3 } = SignupPromotionType;
const AFTERWORDS = [AFTERWORD_1, AFTERWORD_2, AFTERWORD_3];

/** Three pages that show what learners can do with the app. */
export const SignupAfterwordPage = ({ onComplete }: PromotionPageProps) => {
  const [index, setIndex] = useState(0);
  const type = AFTERWORDS[index] ?? AFTERWORD_3;
  return (
    <SignupPromotion
      key={type}
      type={type}
      inputValue={AuthManager.getInstance().getLevel()}
      onContinue={() => (type === AFTERWORD_3 ? onComplete() : setIndex(index + 1))}
    />
  );
};
