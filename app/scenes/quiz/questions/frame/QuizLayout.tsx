import { type ReactNode, useRef, useState } from "react";
import {
  Dimensions,
  KeyboardAvoidingView,
  type LayoutChangeEvent,
  ScrollView,
  Text,
  View,
} from "react-native";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { useSameFunction } from "@/scenes/shared/hooks/useSameFunction";
import { CorrectAnswerBadge } from "./CorrectAnswerBadge";
import { DoublePressGuard } from "./DoublePressGuard";
import { FrameRoom, type Room, SubmitAnswer } from "./QuestionFrame";
import { QuizHeader } from "./QuizHeader";
import { QuizMainButton } from "./QuizMainButton";
import { useHardwareKeys } from "./useHardwareKeys";
import { useOneAtATime } from "./useOneAtATime";

interface QuizLayoutProps {
  game: RunningQuiz;
  title?: string;
  buttonType?: QuizButtonType;
  /** While it works, other presses are none. */
  onButtonPress?: () => void | Promise<void>;
  /** The question scrolls itself. */
  noScrolls?: boolean;
  /** Where there is little room, the end of the question is what has to be seen. */
  isEndInSight?: boolean;
  /** Stands above the main button; beside it where there is little height. */
  overButtonElement?: ReactNode;
  /** Tells that the answer was right. */
  showBadge?: boolean;
  earnPoints?: number;
  /** The ground of the main button tells how the answer was. */
  useResultColor?: boolean;
  children?: ReactNode;
}

const POINTS = 20;
const LITTLE_HEIGHT = 680;
const LEAST_HEIGHT = 480;

function roomOf(height: number): Room {
  if (height < LEAST_HEIGHT) return "least";
  return height < LITTLE_HEIGHT ? "little" : "plenty";
}

const RESULT_COLORS = {
  [QuizButtonType.CONTINUE_FAIL]: "error10",
  [QuizButtonType.CONTINUE_SUCCESS]: "success10",
  [QuizButtonType.CONTINUE_WARNING]: "warning10",
} as const;

/** What all questions have in common: the way out, the progress, and one large button. */
export const QuizLayout = (props: QuizLayoutProps) => {
  const { game, buttonType = QuizButtonType.DONT_KNOW, onButtonPress, noScrolls } = props;
  const styles = useStyles(QuizLayoutStyles);
  const { colors } = useTheme();
  const inTurn = useOneAtATime();
  const [room, setRoom] = useState(() => roomOf(Dimensions.get("window").height));
  const isLow = room === "least";
  const scrollView = useRef<ScrollView>(null);
  const showEnd = () => {
    if (room !== "plenty" && props.isEndInSight)
      scrollView.current?.scrollToEnd({ animated: false });
  };
  const press = useSameFunction(() => inTurn(() => onButtonPress?.()));
  const submit = useSameFunction(() => {
    if (buttonType !== QuizButtonType.DONT_KNOW) press();
  });
  const markAsKnown = useSameFunction(() => inTurn(() => game.alreadyKnown()));
  useHardwareKeys((key) => {
    if (key === "Enter") submit();
  });
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setRoom(roomOf(layout.height));

  const resultColor =
    props.useResultColor && buttonType in RESULT_COLORS
      ? colors[RESULT_COLORS[buttonType as keyof typeof RESULT_COLORS]]
      : undefined;
  const content = (
    <SubmitAnswer value={submit}>
      {!!props.title && !isLow && (
        <Text role="heading" style={styles.title}>
          {props.title}
        </Text>
      )}
      {props.children}
    </SubmitAnswer>
  );

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.frame}>
      <View onLayout={measure} style={styles.frame}>
        <FrameRoom value={room}>
          <QuizHeader game={game} onAlreadyKnownPress={markAsKnown} />
          {noScrolls ? (
            <View style={styles.frame}>{content}</View>
          ) : (
            <ScrollView
              ref={scrollView}
              onContentSizeChange={showEnd}
              onLayout={showEnd}
              keyboardShouldPersistTaps="handled"
              showsVerticalScrollIndicator={false}
              style={styles.frame}
              contentContainerStyle={[
                styles.content,
                props.showBadge && props.isEndInSight && styles.aboveBadge,
              ]}
            >
              {content}
            </ScrollView>
          )}
          <View
            style={[
              styles.footer,
              isLow && styles.lowFooter,
              !!resultColor && { backgroundColor: resultColor },
            ]}
          >
            {props.showBadge && (
              <View style={styles.badge}>
                <CorrectAnswerBadge points={props.earnPoints ?? POINTS} />
              </View>
            )}
            {props.overButtonElement}
            <View style={isLow && styles.frame}>
              <QuizMainButton type={buttonType} onPress={press} />
              <DoublePressGuard key={buttonType} />
            </View>
          </View>
          <DoublePressGuard />
        </FrameRoom>
      </View>
    </KeyboardAvoidingView>
  );
};

const QuizLayoutStyles = createStyleSheet(({ colors, fonts }) => ({
  frame: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 16 },
  /** The learner wants to see the answer, too. */
  aboveBadge: { paddingBottom: { S_0: 100, L_744: 130, XXL_1024: 160 } },
  title: {
    marginTop: { S_0: 8, L_744: 16, XXL_1024: 20 },
    marginBottom: { S_0: 8, L_744: 16, XXL_1024: 20 },
    marginHorizontal: 16,
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
  },
  footer: {
    paddingTop: 8,
    paddingBottom: { S_0: 12, L_744: 24 },
    paddingHorizontal: { S_0: 16, L_744: 80, XXL_1024: 160 },
  },
  lowFooter: { flexDirection: "row", alignItems: "center", paddingTop: 4, paddingBottom: 4 },
  badge: { position: "absolute", bottom: "100%", left: 0, right: 0, alignItems: "center" },
}));
