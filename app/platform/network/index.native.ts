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
    const subscription = addNetworkStateListener((state) => onChange(isUp(state)));
    return () => subscription.remove();
  },
} satisfies Network;
