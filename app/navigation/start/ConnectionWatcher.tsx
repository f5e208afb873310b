import { useEffect } from "react";
import { attempt } from "@/core/logging/attempt";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { network } from "@/platform/network";

export const ConnectionWatcher = () => {
  useEffect(() => {
    const { setConnected } = ConnectionStore.getState();
    // `watch` only reports changes, so check now whether the device is offline.
    void attempt("Looking for a network", async () => setConnected(await network.isConnected()));
    return network.watch(setConnected);
  }, []);
  return null;
};
