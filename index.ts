import "@expo/metro-runtime";
import { registerRootComponent } from "expo";
import { Index } from "@/navigation/start/Index";

registerRootComponent(Index);
