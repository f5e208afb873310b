import {
  addNetworkStateListener,
  getIpAddressAsync,
  getNetworkStateAsync,
  type NetworkState,
} from "expo-network";
import type { Network } from "./types";

/** What the device doesn't know yet counts as a connection. */
const isUp = ({ isConnected, isInternetReachable }: NetworkState) =>
  isConnected !== false && isInternetReachable !== false;

export const network = {
  isConnected: async () => isUp(await getNetworkStateAsync()),
  ipAddress: getIpAddressAsync,
  watch(onChange) {
    // The device also reports each change of the signal's strength: every few seconds on the move.
    let last: boolean | undefined;
    const subscription = addNetworkStateListener((state) => {
      const isConnected = isUp(state);
      if (isConnected === last) return;
      last = isConnected;
      onChange(isConnected);
    });
    return () => subscription.remove();
  },
} satisfies Network;
