import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { DifficultyIcon } from "./EntityUI";

interface PosterLabelProps {
  entity: Entity;
}

/** The length of a video or audio, in the lower right corner. */
export const PosterDuration = ({ entity }: PosterLabelProps) => {
  const styles = useStyles(PosterLabelStyles);
  const duration = entity.getDuration();
  if (!duration) return null;
  return (
    <View style={[styles.label, styles.duration]}>
      <Text style={styles.durationText}>{duration}</Text>
    </View>
  );
};

/** The difficulty of an item, in the upper right corner. */
export const PosterDifficulty = ({
  entity,
  isColored,
}: PosterLabelProps & { isColored?: boolean }) => {
  const styles = useStyles(PosterLabelStyles);
  if (!entity.getDifficulty()) return null;
  return (
    <View style={[styles.label, styles.difficulty]}>
      <DifficultyIcon entity={entity} colored={isColored} style={styles.difficultyIcon} />
    </View>
  );
};

const PosterLabelStyles = createStyleSheet(({ fonts }) => ({
  label: {
    position: "absolute",
    right: { S_0: 7, L_744: 9, XXL_1024: 11 },
    borderRadius: { S_0: 6, L_744: 8 },
    backgroundColor: "#000a",
  },
  duration: {
    bottom: { S_0: 9, L_744: 12, XXL_1024: 14 },
    paddingHorizontal: { S_0: 6, L_744: 8 },
    paddingVertical: { S_0: 2, L_744: 3 },
  },
  durationText: {
    color: "#fff",
    fontSize: fonts.size.s,
    fontWeight: fonts.weight.semiBold,
    fontVariant: ["tabular-nums"],
  },
  difficulty: {
    top: { S_0: 7, L_744: 9, XXL_1024: 11 },
    padding: { S_0: 5, L_744: 6 },
  },
  difficultyIcon: {
    width: { S_0: 18, L_744: 22, XXL_1024: 26 },
    height: { S_0: 16, L_744: 20, XXL_1024: 24 },
  },
}));
