import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import { Card } from "@/core/ui/cards/Card";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { SignupPageLayout } from "./SignupPageLayout";
import { SignupPromotion, type SignupPromotionType } from "./SignupPromotion";

interface SignupQuestionProps<Answer> {
  title: string;
  description?: string;
  answers: readonly Answer[];
  cardOf: (answer: Answer) => ComponentProps<typeof Card> & { key: string | number };
  onAnswer: (answer: Answer) => void;
  /** A page to show after the answer. Without it, `onComplete` is called immediately. */
  promotion?: SignupPromotionType;
  /** Returns the number that the promotion needs, such as the chosen level. */
  numberOf?: (answer: Answer) => number;
  onComplete: () => void;
}

/** A page with a question. Each possible answer is a card to press. */
export function SignupQuestion<Answer>(props: SignupQuestionProps<Answer>) {
  const { answers, cardOf, onAnswer, promotion, numberOf, onComplete } = props;
  const styles = useStyles(SignupQuestionStyles);
  const [given, setGiven] = useState<{ answer: Answer }>();

  if (given && promotion !== undefined)
    return (
      <SignupPromotion
        type={promotion}
        inputValue={numberOf?.(given.answer)}
        onContinue={onComplete}
      />
    );

  const choose = (answer: Answer) => {
    onAnswer(answer);
    if (promotion === undefined) onComplete();
    else setGiven({ answer });
  };

  return (
    <SignupPageLayout title={props.title} description={props.description}>
      <View style={styles.answers}>
        {answers.map((answer) => {
          const { key, ...card } = cardOf(answer);
          return <Card key={key} {...card} action={() => choose(answer)} />;
        })}
      </View>
    </SignupPageLayout>
  );
}

const SignupQuestionStyles = createStyleSheet(() => ({
  answers: { gap: { S_0: 10, L_744: 16 } },
}));
