import {
  addNetworkStateListener,
  getIpAddressAsync,
  getNetworkStateAsync,
  type NetworkState,
} from "expo-network";
import type { Network } from "./types";

/** Values that the device doesn't know yet count as connected. */
const isUp = ({ isConnected, isInternetReachable }: NetworkState) =>
  isConnected !== false && isInternetReachable !== false;

export const network = {
  isConnected: async () => isUp(await getNetworkStateAsync()),
  ipAddress: getIpAddressAsync,
  watch(onChange) {
    // After the first report, only report when the connection is lost or restored. The device also
    // reports changes in signal strength, which happen every few seconds while the learner is
    // traveling.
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
