import { ScrollView, View } from "react-native";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import { GalleryStyles } from "./GalleryStyles";
import { Alerts } from "./sections/Alerts";
import { Animations } from "./sections/Animations";
import { Buttons } from "./sections/Buttons";
import { Cards } from "./sections/Cards";
import { Fields } from "./sections/Fields";
import { Goals } from "./sections/Goals";
import { Headers } from "./sections/Headers";
import { Icons } from "./sections/Icons";
import { Items } from "./sections/Items";
import { Lists } from "./sections/Lists";
import { Pictures } from "./sections/Pictures";
import { Progress } from "./sections/Progress";
import { Tables } from "./sections/Tables";

/** Shows the shared components in their various states. For developers, so only in English. */
export const Gallery = () => {
  const styles = useStyles(GalleryStyles);
  return (
    <View style={styles.page}>
      <NavigationHeader title="Gallery" showLine />
      <ScrollView contentContainerStyle={styles.sections}>
        <Buttons />
        <Fields />
        <Headers />
        <Tables />
        <Progress />
        <Animations />
        <Icons />
        <Pictures />
        <Cards />
        <Items />
        <Lists />
        <Goals />
        <Alerts />
      </ScrollView>
    </View>
  );
};
