import { spawn } from "node:child_process";
import { createStandin } from "../standin/createStandin";
import { OFFLINE } from "./exportApp";
import { howToSignIn } from "./howToSignIn";
import { step } from "./run";

const standin = await step("Starting the stand-in server", () => createStandin({ port: 8080 }));
console.log(`\n${howToSignIn(standin)}\n`);

/** Serves the code itself, at an address of its own, and brings each change into the open page. */
spawn("node_modules/.bin/expo", ["start", "--web"], {
  env: { ...process.env, ...OFFLINE, ...standin.settings },
  stdio: "inherit",
}).on("exit", (code) => process.exit(code ?? 0));
