import "@expo/metro-runtime";
import "@/navigation/start/begin";
