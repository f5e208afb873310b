import { connectSyncToItsNeighbours } from "./connectSync";
import { ForegroundActivator } from "./ForegroundActivator";
import { GlobalEventListener } from "./GlobalEventListener";

connectSyncToItsNeighbours();

/** All that talks to the server unasked. The first page doesn't wait for its code. */
export const DataExchange = () => (
  <>
    <GlobalEventListener />
    <ForegroundActivator />
  </>
);
