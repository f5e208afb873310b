import { spawn } from "node:child_process";

/** Runs a command with `input` as its standard input, and returns its output. */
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
    // A command that gets its text as an option may close its input unread: that is no error.
    process.stdin.on("error", () => {});
    process.stdin.end(input);
  });
}
