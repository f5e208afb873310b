import { type ReactNode, useRef, useState } from "react";
import { Dimensions, ScrollView, Text, View } from "react-native";
import { KeyboardAvoider } from "@/core/ui/fields/KeyboardAvoider";
import { frameOf } from "@/core/ui/frameOf";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { clock } from "@/platform/clock";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { DOUBLE_PRESS, DoublePressGuard } from "./DoublePressGuard";
import { FrameRoom, KeepVisible, type Room, SolvedSentence, SubmitAnswer } from "./QuestionFrame";
import { QuizFooter, type QuizFooterProps } from "./QuizFooter";
import { QuizHeader } from "./QuizHeader";
import { useIsLandscape } from "./SideBySide";
import { useHardwareKeys } from "./useHardwareKeys";
import { useOneAtATime } from "./useOneAtATime";

interface QuizLayoutProps extends QuizFooterProps {
  game: RunningQuiz;
  title?: string;
  /**
   * Called when the main button is pressed. Ignores other presses until the returned promise has
   * resolved.
   */
  onButtonPress?: () => void | Promise<void>;
  /** Set it if the question contains its own scroll view. */
  noScrolls?: boolean;
  /** In portrait, scrolls to the end of a question that is too long for the window. */
  isEndInSight?: boolean;
  children?: ReactNode;
}

/** Buttons that the Enter key never presses. Without a type, the button says "Don't know". */
const GIVING_UP = [undefined, QuizButtonType.DONT_KNOW, QuizButtonType.CANT_SPEAK];

const LITTLE_HEIGHT = 680;
const LEAST_HEIGHT = 480;
/**
 * Shorter windows show no header: above the keyboard of a phone in landscape, there is only room
 * for the question.
 */
const LEAST_WITH_HEADER = 220;

function roomOf(height: number): Room {
  if (height < LEAST_HEIGHT) return "least";
  return height < LITTLE_HEIGHT ? "little" : "plenty";
}

/**
 * The layout of all questions: a header with the progress and a button to quit, the question
 * itself, and a footer with one large button.
 */
export const QuizLayout = (props: QuizLayoutProps) => {
  const { game, title, onButtonPress, noScrolls, isEndInSight, children, ...footer } = props;
  const styles = useStyles(QuizLayoutStyles);
  const inTurn = useOneAtATime();
  const [height, setHeight] = useState(() => Dimensions.get("window").height);
  const room = roomOf(height);
  const press = useStableCallback(() => inTurn(() => onButtonPress?.()));
  const markAsKnown = useStableCallback(() => inTurn(() => game.alreadyKnown()));
  // Ignores a quick second press of the Enter key, which was meant for the previous question.
  const [lastSubmit] = useState(() => ({ time: clock.now() }));
  const submit = useStableCallback(() => {
    const isHurried = clock.now() - lastSubmit.time < DOUBLE_PRESS;
    if (isHurried || GIVING_UP.includes(footer.buttonType)) return;
    lastSubmit.time = clock.now();
    press();
  });
  useHardwareKeys((key) => {
    if (key === "Enter") submit();
  });

  const content = (
    <SubmitAnswer value={submit}>
      {!!title && room !== "least" && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {children}
    </SubmitAnswer>
  );
  return (
    <KeyboardAvoider>
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.frame}
      >
        <FrameRoom value={room}>
          {height >= LEAST_WITH_HEADER && (
            <QuizHeader
              game={game}
              title={room === "least" ? title : undefined}
              onAlreadyKnownPress={markAsKnown}
            />
          )}
          {noScrolls ? (
            <View style={styles.frame}>{content}</View>
          ) : (
            <ScrollArea isEndInSight={isEndInSight} isUnderBadge={footer.showBadge}>
              {content}
            </ScrollArea>
          )}
          <QuizFooter {...footer} onPress={press} />
          <DoublePressGuard />
        </FrameRoom>
      </View>
    </KeyboardAvoider>
  );
};

interface ScrollAreaProps {
  isEndInSight?: boolean;
  /** Leaves room for the badge, so that it doesn't cover an answer. */
  isUnderBadge?: boolean;
  children: ReactNode;
}

const ScrollArea = ({ isEndInSight, isUnderBadge, children }: ScrollAreaProps) => {
  const styles = useStyles(QuizLayoutStyles);
  const scrollView = useRef<ScrollView>(null);
  const top = useRef<View>(null);
  const sentence = useRef<View>(null);
  /** The element that the learner is using: a text field, its keyboard or the microphone button. */
  const used = useRef<View>(null);
  const isLandscape = useIsLandscape();

  const scrollTo = (y: number) => scrollView.current?.scrollTo({ y, animated: false });
  /** Returns the distance of a view from the top of the question. */
  const depthOf = (view: Parameters<typeof frameOf>[0]) =>
    top.current ? frameOf(view).y - frameOf(top.current).y : 0;
  /**
   * Returns how far the question is scrolled, and how far it must be scrolled to show the element
   * in use.
   */
  const measure = () => {
    const area = scrollView.current?.getNativeScrollRef();
    if (!area || !used.current) return { offset: 0, needed: 0 };
    const end = depthOf(used.current) + frameOf(used.current).height;
    return { offset: depthOf(area), needed: end - frameOf(area).height };
  };
  /** Scrolls to the top of the question, or only so far that the element in use stays visible. */
  const showTop = () => scrollTo(Math.max(measure().needed, 0));
  /** Scrolls down if the element in use is below the visible part. */
  const showUsed = () => {
    const { offset, needed } = measure();
    if (needed > offset) scrollTo(needed);
  };
  const keepVisible = useStableCallback((view: View | null) => {
    used.current = view;
    if (!view) return;
    // Keeps the learner's scroll position if the element is already visible.
    if (depthOf(view) < measure().offset) showTop();
    else showUsed();
  });
  const showEnd = () => scrollView.current?.scrollToEnd({ animated: false });
  const isEndShown = isEndInSight && !isLandscape;
  /** After a right answer, scrolls to the completed sentence. */
  const showSolved = () => {
    if (isLandscape) showTop();
    else if (sentence.current) scrollTo(depthOf(sentence.current));
    else if (isEndShown) showEnd();
  };
  /** Called when the footer has grown or shrunk, or when a keyboard has opened or closed. */
  const handleRoomChange = () => {
    if (isUnderBadge) showSolved();
    else if (isEndShown) showEnd();
    else showTop();
  };
  /** Called when the question has become longer or shorter, for example because of a hint. */
  const handleContentChange = () => {
    if (isUnderBadge) showSolved();
    else if (isEndShown) showEnd();
    else if (!isEndInSight) showUsed();
  };
  return (
    <ScrollView
      ref={scrollView}
      onContentSizeChange={handleContentChange}
      onLayout={handleRoomChange}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.frame}
      contentContainerStyle={[styles.content, isUnderBadge && styles.aboveBadge]}
    >
      <View ref={top} collapsable={false} />
      <KeepVisible value={keepVisible}>
        <SolvedSentence value={sentence}>{children}</SolvedSentence>
      </KeepVisible>
    </ScrollView>
  );
};

const QuizLayoutStyles = createStyleSheet(({ colors, fonts }) => ({
  frame: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 16 },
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
}));
