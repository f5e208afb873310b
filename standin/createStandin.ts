import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { Control } from "./control/Control";
import { SAMPLE_ACCOUNTS } from "./control/sampleAccounts";
import type { ScenarioName } from "./control/scenarios";
import { StaticFiles } from "./StaticFiles";
import { serve } from "./serve";
import { type Settings, settingsFor } from "./settings";
import { ServerState } from "./state/ServerState";

export interface StandinOptions {
  /** If this port is in use, or none is given, the server takes any free one. */
  port?: number;
  /** The folder with the app exported for browsers, to serve it on the same port. */
  staticFolder?: string;
  /** The server's clock, in milliseconds. */
  now?: () => number;
  /**
   * Set this if browsers keep their data after this server has ended. The sample learners then get
   * new ids, so that the app doesn't take them for those of the previous server.
   */
  isOutlived?: boolean;
}

export type Standin = Awaited<ReturnType<typeof createStandin>>;

const HOST = "localhost";

async function listen(server: Server, port: number): Promise<void> {
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject).listen(port, HOST, () => {
      server.off("error", reject);
      resolve();
    });
  });
}

async function listenNear(server: Server, port: number): Promise<number> {
  try {
    await listen(server, port);
  } catch (error) {
    if (port === 0 || (error as NodeJS.ErrnoException).code !== "EADDRINUSE") throw error;
    await listen(server, 0);
  }
  return (server.address() as AddressInfo).port;
}

/** Starts a new server in this process. It implements the production server's API. */
export async function createStandin(options: StandinOptions = {}) {
  const state = new ServerState(options.now, !options.isOutlived);
  const control = new Control(state);
  control.reset();
  const server = createServer();
  const port = await listenNear(server, options.port ?? 0);
  const settings: Settings = settingsFor(`${HOST}:${port}`);
  state.url = `http://${HOST}:${port}`;
  const files = options.staticFolder ? new StaticFiles(options.staticFolder, settings) : undefined;
  server.on("request", (request, response) => {
    serve({ state, control, files }, request, response).catch((error) => {
      console.error("The local server can't respond:", error);
      response.destroy();
    });
  });
  return {
    url: state.url,
    /** The secure configuration that the app needs to reach this server. */
    settings,
    accounts: SAMPLE_ACCOUNTS,
    control,
    /** The server's data, for tests to inspect. */
    state,
    reset: (scenario?: ScenarioName) => control.reset(scenario),
    /** Stops the server, even if connections are still waiting for a response. */
    async close(): Promise<void> {
      const closed = new Promise((resolve) => server.close(resolve));
      server.closeAllConnections();
      await closed;
    },
  };
}
