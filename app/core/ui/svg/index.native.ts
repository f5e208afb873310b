export * from "react-native-svg";
