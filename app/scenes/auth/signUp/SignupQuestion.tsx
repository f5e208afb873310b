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
  /** Shown after the answer; without one the page is complete at once. */
  promotion?: SignupPromotionType;
  /** Of the answer, for the promotion. */
  numberOf?: (answer: Answer) => number;
  onComplete: () => void;
}

/** A page with one question: a tap on a card is the answer. */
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
