import { spawn } from "node:child_process";
import { createStandin } from "../standin/createStandin";
import { OFFLINE } from "./exportApp";
import { listSampleAccounts } from "./listSampleAccounts";

const CODE_PORT = 8081;

/** Starts the local server, and Expo, which serves the app on another port and reloads changes. */
async function develop(): Promise<void> {
  const standin = await createStandin({ port: Number(process.env.PORT ?? 8080), isOutlived: true });
  console.log(`
Qolvera runs at http://localhost:${CODE_PORT}, with the local server at ${standin.url}

${listSampleAccounts(standin)}
`);
  const args = ["node_modules/expo/bin/cli", "start", "--port", String(CODE_PORT)];
  const expo = spawn(process.execPath, args, {
    env: { ...process.env, ...OFFLINE, ...standin.settings },
    stdio: "inherit",
  });
  expo.on("exit", (code) => process.exit(code ?? 0));
}

void develop();
