import { spawn } from "node:child_process";
import { createStandin } from "../standin/createStandin";
import { OFFLINE } from "./exportApp";
import { howToSignIn } from "./howToSignIn";

/** Expo serves the code itself, at an address of its own, and brings each change into the page. */
async function develop(): Promise<void> {
  const standin = await createStandin({ port: Number(process.env.PORT ?? 8080), isOutlived: true });
  console.log(`${howToSignIn(standin)}\n`);
  const expo = spawn("node_modules/.bin/expo", ["start", "--web"], {
    env: { ...process.env, ...OFFLINE, ...standin.settings },
    stdio: "inherit",
  });
  expo.on("exit", (code) => process.exit(code ?? 0));
}

void develop();
