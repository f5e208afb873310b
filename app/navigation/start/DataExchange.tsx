import { useEffect } from "react";
import { timers } from "@/platform/timers";
import { loadPagesAhead } from "../stacks/loadPagesAhead";
import { connectSyncToItsNeighbours } from "./connectSync";
import { ForegroundActivator } from "./ForegroundActivator";
import { GlobalEventListener } from "./GlobalEventListener";

connectSyncToItsNeighbours();

/** By then the first page is there and has what it shows. */
const START_IS_OVER = 5000;

function usePagesAhead(): void {
  useEffect(() => {
    const timer = timers.after(START_IS_OVER, () => void loadPagesAhead());
    return () => timers.cancel(timer);
  }, []);
}

/** All that talks to the server unasked. The first page doesn't wait for its code. */
export const DataExchange = () => {
  usePagesAhead();
  return (
    <>
      <GlobalEventListener />
      <ForegroundActivator />
    </>
  );
};
