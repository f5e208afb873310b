import { memo, useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { ANIMATION_TIMINGS } from "@/core/ui/animation/ANIMATION_TIMINGS";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { random } from "@/platform/random";

/** How much each bar stretches. */
const FACTORS = [
  0, 0, 0, 1, 1, 7, 12, 7, 2, 10, 12, 25, 14, 10, 12, 3, 12, 25, 12, 20, 12, 1, 10, 20, 12, 7, 12,
  1, 1, 1, 0, 0, 0,
];
const ACCELERATION = 150;
const DECELERATION = 700;
const PAUSE = 100;

const { minLineRate, maxLineRate } = ANIMATION_TIMINGS.quiz.speechRecognition;
const anyRate = () =>
  (minLineRate + Math.floor(random.next() * (maxLineRate - minLineRate + 1))) / 10;

/** Sound bars that move while the app is listening. */
export const SpeechAnimationLine = ({ isMoving }: { isMoving: boolean }) => {
  const [rate] = useState(anyRate);
  return (
    <View style={styles.line}>
      {FACTORS.map((factor, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change
        <VoiceBar key={index} stretch={Math.max(rate + factor / 3, 1)} isMoving={isMoving} />
      ))}
    </View>
  );
};

const VoiceBar = memo(({ stretch, isMoving }: { stretch: number; isMoving: boolean }) => {
  const [scaleY] = useState(() => new Animated.Value(1));

  useEffect(() => {
    if (!isMoving || stretch === 1) return;
    const to = (toValue: number, duration: number) =>
      Animated.timing(scaleY, { toValue, duration, useNativeDriver: hasNativeDriver });
    const movement = Animated.loop(
      Animated.sequence([Animated.delay(PAUSE), to(stretch, ACCELERATION), to(1, DECELERATION)]),
    );
    movement.start();
    return () => movement.reset();
  }, [isMoving, stretch, scaleY]);

  return <Animated.View style={[styles.bar, { transform: [{ scaleY }] }]} />;
});

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 3 },
  bar: { width: 3, height: 4, borderRadius: 1, backgroundColor: "#fff" },
});
