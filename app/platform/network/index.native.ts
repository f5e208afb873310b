import {
  addNetworkStateListener,
  getIpAddressAsync,
  getNetworkStateAsync,
  type NetworkState,
} from "expo-network";
import type { Network } from "./types";

/** The device may not know yet whether the internet answers: a connection then counts. */
const isUp = (state: NetworkState) => (state.isInternetReachable ?? state.isConnected) === true;

export const network = {
  isConnected: async () => isUp(await getNetworkStateAsync()),
  ipAddress: getIpAddressAsync,
  watch(onChange) {
    const subscription = addNetworkStateListener((state) => onChange(isUp(state)));
    return () => subscription.remove();
  },
} satisfies Network;
