import { createStandin } from "../standin/createStandin";
import { WEB_FOLDER } from "./exportApp";
import { listSampleAccounts } from "./listSampleAccounts";
import { prepareWebApp } from "./prepareWebApp";
import { step } from "./run";

/** The port of the server. If it is in use, the server takes any free one. */
const PORT = Number(process.env.PORT ?? 8080);

async function start(): Promise<void> {
  await prepareWebApp();
  const standin = await step("Starting the local server", () =>
    createStandin({ port: PORT, staticFolder: WEB_FOLDER, isOutlived: true }),
  );
  console.log(`
Qolvera runs at ${standin.url}

${listSampleAccounts(standin)}

Press Ctrl-C to stop it.`);
}

void start();
