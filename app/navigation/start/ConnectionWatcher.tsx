import { useEffect } from "react";
import { attempt } from "@/core/logging/attempt";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { network } from "@/platform/network";

export const ConnectionWatcher = () => {
  useEffect(() => {
    const { setConnected } = ConnectionStore.getState();
    // A start without network brings no change that would be reported.
    void attempt("Looking for a network", async () => setConnected(await network.isConnected()));
    return network.watch(setConnected);
  }, []);
  return null;
};
