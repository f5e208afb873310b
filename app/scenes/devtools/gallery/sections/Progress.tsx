import { useState } from "react";
import { View } from "react-native";
import { ProgressStatus } from "@/core/shared/ProgressStatus";
import { AnimationFadeInOut } from "@/core/ui/animation/AnimationFadeInOut";
import { AnimationSkeleton } from "@/core/ui/animation/AnimationSkeleton";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { GradientView } from "@/core/ui/progress/GradientView";
import { QVProgress } from "@/core/ui/progress/QVProgress";
import { useStyles, useTheme } from "@/core/ui/theme";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";

export const Progress = () => {
  const styles = useStyles(GalleryStyles);
  const { colors } = useTheme();
  const [run, setRun] = useState(1);
  const [ends, setEnds] = useState(0);

  return (
    <GallerySection title="Progress, skeletons, fades">
      <QVProgress progress={30} />
      <QVProgress progress={45} variant={ProgressStatus.LEARNING} />
      <QVProgress progress={60} variant={ProgressStatus.NEED_REVIEW} />
      <QVProgress progress={100} variant={ProgressStatus.LEARNED} />
      <Caption text="Loading" />
      <QVProgress loading />
      <QVProgress
        key={run}
        progress={80}
        animateFrom={0}
        animationDuration={800}
        onAnimationCompleted={() => setEnds((count) => count + 1)}
      />
      <AnimationFadeInOut resetValue={run} duration={800}>
        <Caption text={`Growths that ended: ${ends}`} />
      </AnimationFadeInOut>
      <LinkButton title="Run again" onPress={() => setRun(run + 1)} />
      <AnimationSkeleton>
        <View style={styles.skeletonLine} />
        <View style={[styles.skeletonLine, styles.skeletonShortLine]} />
      </AnimationSkeleton>
      <GradientView
        horizontal
        style={styles.gradient}
        colorFrom={colors.primary}
        opacityFrom={1}
        colorTo={colors.purple}
      />
    </GallerySection>
  );
};
