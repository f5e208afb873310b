import { useEffect } from "react";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { network } from "@/platform/network";

export const ConnectionWatcher = () => {
  useEffect(() => network.watch(ConnectionStore.getState().setConnected), []);
  return null;
};
