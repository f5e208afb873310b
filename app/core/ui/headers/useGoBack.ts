import { NavigationContext } from "@react-navigation/native";
import { useContext } from "react";

/** Closes the screen around the caller; outside a navigator there is nothing to go back to. */
export const useGoBack = () => {
  const navigation = useContext(NavigationContext);
  return () => navigation?.goBack();
};
