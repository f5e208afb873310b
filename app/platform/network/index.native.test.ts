/*
 * Replaces the device's network module with one whose listener the test calls directly, to check
 * which reports reach a watcher.
 */
import type { NetworkState } from "expo-network";
import { network } from "./index.native";

const device = vi.hoisted(() => ({ report: (_state: NetworkState) => {} }));
vi.mock("expo-network", () => ({
  getIpAddressAsync: async () => "",
  addNetworkStateListener(listener: typeof device.report) {
    device.report = listener;
    return { remove() {} };
  },
}));

test("the network state is only reported when the device goes online or offline", () => {
  const heard: boolean[] = [];
  network.watch((isConnected) => heard.push(isConnected));
  // Six reports lead to three calls: the first one counts as a change, and each repeated value is
  // dropped.
  for (const isInternetReachable of [true, true, false, false, true, true])
    device.report({ isConnected: true, isInternetReachable });
  expect(heard).toEqual([true, false, true]);
});
