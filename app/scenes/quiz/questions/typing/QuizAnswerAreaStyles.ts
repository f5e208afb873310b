import { createStyleSheet } from "@/core/ui/theme";

/** The area in which learners type, in questions and in corrections. */
export const QuizAnswerAreaStyles = createStyleSheet(() => ({
  area: {
    width: { S_0: 300, M_390: 340, L_744: 400, XXL_1024: 480 },
    maxWidth: "100%",
    alignSelf: "center",
    alignItems: "center",
    marginTop: { S_0: 4, L_744: 10, XXL_1024: 20 },
  },
}));
