import "@expo/metro-runtime";
import "@/navigation/start/warmUp";
import { registerRootComponent } from "expo";
import { Index } from "@/navigation/start/Index";

registerRootComponent(Index);
