import { Text } from "react-native";
import { useStyles } from "@/core/ui/theme";
import { GalleryStyles } from "./GalleryStyles";

export const Caption = ({ text }: { text: string }) => (
  <Text style={useStyles(GalleryStyles).caption}>{text}</Text>
);
