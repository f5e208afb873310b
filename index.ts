import "@expo/metro-runtime";
import "@/navigation/start/openDatabaseAhead";
import "@/navigation/start/register";
