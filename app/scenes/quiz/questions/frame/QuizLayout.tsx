import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { Dimensions, type NativeScrollEvent, ScrollView, Text, View } from "react-native";
import type { ScreenFrame } from "@/core/routes/RouteParams";
import { AboveKeyboard } from "@/core/ui/fields/AboveKeyboard";
import { frameOf } from "@/core/ui/frameOf";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { clock } from "@/platform/clock";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { useSameFunction } from "@/scenes/shared/hooks/useSameFunction";
import { DOUBLE_PRESS, DoublePressGuard } from "./DoublePressGuard";
import { FrameRoom, KeepInSight, type Room, SolvedSentence, SubmitAnswer } from "./QuestionFrame";
import { QuizFooter, type QuizFooterProps } from "./QuizFooter";
import { QuizHeader } from "./QuizHeader";
import { useIsOnItsSide } from "./SideBySide";
import { useHardwareKeys } from "./useHardwareKeys";
import { useOneAtATime } from "./useOneAtATime";

interface QuizLayoutProps extends QuizFooterProps {
  game: RunningQuiz;
  title?: string;
  /** While it works, other presses are none. */
  onButtonPress?: () => void | Promise<void>;
  /** The question scrolls itself. */
  noScrolls?: boolean;
  /** Where there is little room, the end of the question is what has to be seen. */
  isEndInSight?: boolean;
  children?: ReactNode;
}

/** Without a type the button says that the learner doesn't know. */
const GIVING_UP = [undefined, QuizButtonType.DONT_KNOW, QuizButtonType.CANT_SPEAK];

const LITTLE_HEIGHT = 680;
const LEAST_HEIGHT = 480;
/** Above the keyboard of a phone that lies on its side there is room for the question alone. */
const LEAST_WITH_HEADER = 220;

function roomOf(height: number): Room {
  if (height < LEAST_HEIGHT) return "least";
  return height < LITTLE_HEIGHT ? "little" : "plenty";
}

/** What all questions have in common: the way out, the progress, and one large button. */
export const QuizLayout = (props: QuizLayoutProps) => {
  const { game, title, onButtonPress, noScrolls, isEndInSight, children, ...footer } = props;
  const styles = useStyles(QuizLayoutStyles);
  const inTurn = useOneAtATime();
  const [height, setHeight] = useState(() => Dimensions.get("window").height);
  const room = roomOf(height);
  const press = useSameFunction(() => inTurn(() => onButtonPress?.()));
  const markAsKnown = useSameFunction(() => inTurn(() => game.alreadyKnown()));
  // A hurried second press of the enter key was meant for what stood here before.
  const [lastSubmit] = useState(() => ({ time: clock.now() }));
  const submit = useSameFunction(() => {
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
    <AboveKeyboard>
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
    </AboveKeyboard>
  );
};

const isWithin = (area: ScreenFrame, { y, height }: ScreenFrame) =>
  y >= area.y && y + height <= area.y + area.height;

/** Below what stands last. */
const SPACE_BELOW = 16;

const isEndSeen = ({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) =>
  contentOffset.y + layoutMeasurement.height >= contentSize.height - SPACE_BELOW;

interface ScrollAreaProps {
  isEndInSight?: boolean;
  /** Leaves room for it, so that it covers no answer. */
  isUnderBadge?: boolean;
  children: ReactNode;
}

const ScrollArea = ({ isEndInSight, isUnderBadge, children }: ScrollAreaProps) => {
  const styles = useStyles(QuizLayoutStyles);
  const scrollView = useRef<ScrollView>(null);
  const top = useRef<View>(null);
  const sentence = useRef<View>(null);
  const typed = useRef<View>(null);
  /** The learner has scrolled to what stands last, to use it. */
  const isAtEnd = useRef(false);
  const isOnItsSide = useIsOnItsSide();
  /** There question and answer begin, beside each other; but what is typed has to be seen, too. */
  const showTop = () => {
    const area = scrollView.current?.getNativeScrollRef();
    let hidden = 0;
    if (area && top.current && typed.current) {
      const { y, height } = frameOf(typed.current);
      hidden = y + height - frameOf(top.current).y - frameOf(area).height;
    }
    scrollView.current?.scrollTo({ y: Math.max(hidden, 0), animated: false });
  };
  const keepInSight = useSameFunction((view: View | null) => {
    typed.current = view;
    const area = scrollView.current?.getNativeScrollRef();
    // Where the learner has scrolled to is left as it is while that is in sight.
    if (isOnItsSide && view && area && !isWithin(frameOf(area), frameOf(view))) showTop();
  });
  const begin = useEffectEvent(() => {
    isAtEnd.current = false;
    showTop();
  });
  useEffect(() => {
    if (isOnItsSide) begin();
  }, [isOnItsSide]);
  const showWhatMatters = () => {
    if (isOnItsSide) {
      if (isEndInSight || isUnderBadge || typed.current) showTop();
      // Any other question stays where the learner is: a footer that grows must not hide what they use.
      else if (isAtEnd.current) scrollView.current?.scrollToEnd({ animated: false });
    } else if (isUnderBadge && top.current && sentence.current) {
      const y = frameOf(sentence.current).y - frameOf(top.current).y;
      scrollView.current?.scrollTo({ y, animated: false });
    } else if (isEndInSight) scrollView.current?.scrollToEnd({ animated: false });
  };
  return (
    <ScrollView
      ref={scrollView}
      // A further hint makes it longer, and has to stay in sight.
      onContentSizeChange={isOnItsSide && !isUnderBadge ? undefined : showWhatMatters}
      onLayout={showWhatMatters}
      onScroll={({ nativeEvent }) => {
        isAtEnd.current = isEndSeen(nativeEvent);
      }}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.frame}
      contentContainerStyle={[styles.content, isUnderBadge && styles.aboveBadge]}
    >
      <View ref={top} collapsable={false} />
      <KeepInSight value={keepInSight}>
        <SolvedSentence value={sentence}>{children}</SolvedSentence>
      </KeepInSight>
    </ScrollView>
  );
};

const QuizLayoutStyles = createStyleSheet(({ colors, fonts }) => ({
  frame: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: SPACE_BELOW },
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
