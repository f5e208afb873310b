/*
 * Loads the modules for requests anew and merges their exports into one object. The secure config
 * gets the server's settings before the other modules load, so that even code that runs during an
 * import finds them.
 */
import type { Standin } from "../../../standin/createStandin";

/** Simulates a newly launched app that uses this server. Only loads the modules for requests. */
export async function startApiLayer({ settings }: Standin) {
  // Otherwise the imports below would return the cached modules, with the singletons of the
  // previous start.
  vi.resetModules();
  const secureConfig = await import("@/platform/secureConfig/index.node");
  secureConfig.fakeSecureConfig(settings);
  return {
    ...secureConfig,
    ...(await import("@/core/events/BROADCAST_EVENTS")),
    ...(await import("@/core/events/eventBus")),
    ...(await import("@/core/storage/STORAGE_KEYS")),
    ...(await import("@/core/storage/StorageFactory")),
    ...(await import("@/platform/clock/index.node")),
    ...(await import("@/platform/http/index.node")),
    ...(await import("@/platform/network/index.node")),
    ...(await import("../ApiRequestFactory")),
    ...(await import("../ApiTokenProvider")),
    ...(await import("../ApiUrlPoint")),
    ...(await import("../AuthorizationChecker")),
    ...(await import("../tokens/OAuthClient")),
  };
}

export type ApiLayer = Awaited<ReturnType<typeof startApiLayer>>;
