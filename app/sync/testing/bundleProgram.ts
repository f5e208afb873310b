import path from "node:path";
import { Script } from "node:vm";
import { build, type Plugin } from "esbuild";
import type * as Program from "./program";
import type { SimulatedDevice } from "./SimulatedDevice";

const ROOT = path.resolve(import.meta.dirname, "../../..");

/** The services of the device that the test holds, and what each exports. */
const HELD: Record<string, string> = {
  callScope: "createCallScope",
  cipher: "cipher",
  clock: "clock",
  files: "files",
  http: "http",
  keyValue: "keyValueStore",
  network: "network",
  random: "random",
  secureConfig: "secureConfig",
  sqlite: "sqlite",
  timers: "timers",
};

const heldServices: Plugin = {
  name: "held services",
  setup(bundle) {
    // By file, not by name: the platform's own modules name each other differently.
    const filter = new RegExp(`/app/platform/(${Object.keys(HELD).join("|")})/index\\.[a-z.]+$`);
    bundle.onLoad({ filter }, ({ path: file }) => {
      const service = HELD[path.basename(path.dirname(file))];
      return { contents: `export const ${service} = device.${service}` };
    });
  },
};

export type Launch = (device: SimulatedDevice["services"]) => typeof Program;

/**
 * The application's logic as one program. Each launch evaluates it anew: two devices, or one device
 * before and after its end, share nothing but what the test hands them. A test that needs more of the
 * application has a program of its own, which exports this one's, too.
 */
export async function bundleProgram(
  file = path.join(import.meta.dirname, "program.ts"),
): Promise<Launch> {
  const { outputFiles } = await build({
    entryPoints: [file],
    absWorkingDir: ROOT,
    bundle: true,
    write: false,
    format: "iife",
    globalName: "program",
    platform: "browser",
    resolveExtensions: [".node.ts", ".ts", ".mjs", ".js", ".json"],
    define: { console: "device.console" },
    loader: { ".wav": "empty" },
    plugins: [heldServices],
  });
  const text = outputFiles[0]?.text;
  const code = `(device) => {\n${text}\nreturn program;\n}`;
  return new Script(code, { filename: "application.js" }).runInThisContext();
}
