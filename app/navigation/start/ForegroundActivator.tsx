import { useEffect } from "react";
import { watchForeground } from "@/auth/session/watchForeground";

/** Mounted once the first screen is chosen: migrations have the database to themselves. */
export const ForegroundActivator = () => {
  useEffect(watchForeground, []);
  return null;
};
