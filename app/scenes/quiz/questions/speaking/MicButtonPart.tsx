import { useRef } from "react";
import { ActivityIndicator, Pressable, Text, View } from "react-native";
import { QVSvgMicrophone } from "@/core/ui/icons/QVSvgMicrophone";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { RecognitionButtonStateType } from "@/quiz/answers/speaking/RecognitionButtonStateType";
import { CorrectAnswerBadge } from "../frame/CorrectAnswerBadge";
import { SIDE_MARGIN } from "../frame/columns";
import { useKeepVisible } from "../frame/QuestionFrame";
import { AnimationShake } from "./AnimationShake";
import { SpeechAnimationLine } from "./SpeechAnimationLine";
import { SPEAKING_LOOKS } from "./speakingLooks";

interface MicButtonPartProps {
  type: RecognitionButtonStateType;
  isStarting: boolean;
  /**
   * True from the first attempt on. The button then stays visible, so that the learner can try
   * again.
   */
  hasTried: boolean;
  onPress: () => void;
}

/**
 * Calls `onPressIn` as soon as the button is touched. By default, browsers call it 50 ms later, or
 * when the finger is lifted.
 */
const AT_ONCE = { delayPressIn: 0 };

/** A wide button that turns on the microphone, and shows whether it is on. */
export const MicButtonPart = ({ type, isStarting, hasTried, onPress }: MicButtonPartProps) => {
  const styles = useStyles(MicButtonPartStyles);
  const { colors } = useTheme();
  const keepVisible = useKeepVisible();
  const isHeld = useRef(false);
  const { microphone } = SPEAKING_LOOKS[type];
  if (!microphone) return null;
  const { ground, title, color = "primarySupport", bars } = microphone;
  const isRight = type === RecognitionButtonStateType.Success;

  // Starts listening with the touch, because some learners hold the button while they speak.
  const touch = () => {
    isHeld.current = true;
    onPress();
  };
  /**
   * Starts listening now if there was no touch: screen readers press buttons without touching them.
   */
  const release = () => {
    if (!isHeld.current) onPress();
    isHeld.current = false;
  };
  const content = () => {
    if (isStarting) return <ActivityIndicator color={colors.primarySupport} />;
    if (bars) return <SpeechAnimationLine isMoving={bars === "moving"} />;
    if (!title) return null;
    return (
      <>
        <QVSvgMicrophone color={colors[color]} style={styles.icon} />
        <Text style={[styles.title, { color: colors[color] }]}>{_(title)}</Text>
      </>
    );
  };
  return (
    <AnimationShake isOn={type === RecognitionButtonStateType.Incorrect}>
      <Pressable
        ref={hasTried ? keepVisible : undefined}
        role="button"
        aria-label={title ? _(title) : _("Microphone")}
        aria-busy={isStarting}
        disabled={isRight}
        {...AT_ONCE}
        onPressIn={touch}
        onPress={release}
        style={[styles.block, { backgroundColor: colors[ground] }, isStarting && styles.starting]}
      >
        {content()}
      </Pressable>
      {isRight && (
        <View style={styles.badge}>
          <CorrectAnswerBadge />
        </View>
      )}
    </AnimationShake>
  );
};

const MicButtonPartStyles = createStyleSheet(({ fonts }) => ({
  block: {
    height: { XS: 64, S_0: 80, L_744: 110, XXL_1024: 130 },
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
    marginHorizontal: SIDE_MARGIN,
    borderRadius: 16,
  },
  starting: { opacity: 0.5 },
  icon: { width: { S_0: 32, L_744: 40 }, height: { S_0: 32, L_744: 40 } },
  title: { fontSize: fonts.size.xl, fontWeight: fonts.weight.semiBold },
  badge: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
}));
