import { useState } from "react";
import { View } from "react-native";
import { switchRow } from "@/core/ui/tables/switchRow";
import { type TableSection, UIGroupedTable } from "@/core/ui/tables/UIGroupedTable";
import { useStyles, useTheme } from "@/core/ui/theme";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";

const GOALS = [5, 10, 20];
const nothing = () => undefined;

export const Tables = () => {
  const styles = useStyles(GalleryStyles);
  const { colors } = useTheme();
  const [goal, setGoal] = useState(10);
  const [hasSound, setHasSound] = useState(true);

  const sections: TableSection[] = [
    {
      headerTitle: "Account",
      uppercaseTitle: true,
      data: [
        { title: "Name", subtitle: "Ann", subtitleStyle: "RightDetail", onPress: nothing },
        {
          title: "Language",
          subtitle: "Spanish",
          subtitleStyle: "RightDetail",
          chevron: true,
          onPress: nothing,
        },
        switchRow("Sounds", hasSound, setHasSound),
        { title: "Not available now", disabled: true, onPress: nothing },
        { title: "Log out", color: colors.primary, onPress: nothing },
      ],
    },
    {
      headerTitle: "Daily goal",
      footerTitle: "A little every day is worth more than a lot once a week.",
      noSpace: true,
      data: GOALS.map((minutes) => ({
        title: `${minutes} mins a day`,
        subtitle: `${minutes * 10} points`,
        subtitleStyle: "LeftDetail",
        higher: true,
        selected: minutes === goal,
        onPress: () => setGoal(minutes),
      })),
    },
  ];

  return (
    <GallerySection title="Grouped table">
      <View style={[styles.framed, { backgroundColor: colors.cell }]}>
        <UIGroupedTable data={sections} scrollable={false} />
      </View>
    </GallerySection>
  );
};
