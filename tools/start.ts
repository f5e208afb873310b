import { createStandin } from "../standin/createStandin";
import { WEB_FOLDER } from "./exportApp";
import { howToSignIn } from "./howToSignIn";
import { prepareWebApp } from "./prepareWebApp";
import { step } from "./run";

/** Where it answers; another one lets several checkouts run side by side. */
const PORT = Number(process.env.PORT ?? 8080);

async function start(): Promise<void> {
  await prepareWebApp();
  const standin = await step("Starting the stand-in server", () =>
    createStandin({ port: PORT, staticFolder: WEB_FOLDER, isOutlived: true }),
  );
  console.log(`
Qolvera runs at ${standin.url}

${howToSignIn(standin)}

Ctrl-C ends it.`);
}

void start();
