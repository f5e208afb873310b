import { spawn } from "node:child_process";

/** What a command prints; its input is the text or sound given. */
export function run(
  [command = "", ...options]: string[],
  input?: string | Uint8Array,
): Promise<Buffer> {
  return new Promise((resolve, reject) => {
    const process = spawn(command, options, { stdio: ["pipe", "pipe", "pipe"] });
    const output: Buffer[] = [];
    const complaints: Buffer[] = [];
    process.stdout.on("data", (part) => output.push(part));
    process.stderr.on("data", (part) => complaints.push(part));
    process.on("error", reject);
    process.on("close", (code) => {
      if (code === 0) resolve(Buffer.concat(output));
      else reject(new Error(`${command} ${options.join(" ")}: ${Buffer.concat(complaints)}`));
    });
    // Some commands take the text as an option and never read on.
    process.stdin.on("error", () => {});
    process.stdin.end(input);
  });
}
