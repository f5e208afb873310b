import path from "node:path";
import { Script } from "node:vm";
import { build, type Plugin } from "esbuild";
import type * as AppExports from "./appExports";
import type { SimulatedDevice } from "./SimulatedDevice";

const ROOT = path.resolve(import.meta.dirname, "../../..");

/**
 * The device services that are replaced with fakes: their folder in `app/platform`, and the name
 * that they export.
 */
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

const fakeServices: Plugin = {
  name: "held services",
  setup(bundle) {
    // Match the path of the file, because modules in `app/platform` import it by other paths.
    const services = Object.keys(HELD).join("|");
    const filter = new RegExp(
      `[/\\\\]app[/\\\\]platform[/\\\\](${services})[/\\\\]index\\.[a-z.]+$`,
    );
    bundle.onLoad({ filter }, ({ path: file }) => {
      const service = HELD[path.basename(path.dirname(file))];
      return { contents: `export const ${service} = device.${service}` };
    });
  },
};

export type Launch = (device: SimulatedDevice["services"]) => typeof AppExports;

/**
 * Bundles the app's logic into one script, which each launch evaluates again. So two devices, or
 * two launches on one device, only share what the test passes to them. A test that needs more
 * modules can pass its own entry file, which should also export everything from `appExports.ts`.
 */
export async function bundleApp(
  file = path.join(import.meta.dirname, "appExports.ts"),
): Promise<Launch> {
  const { outputFiles } = await build({
    entryPoints: [file],
    absWorkingDir: ROOT,
    bundle: true,
    write: false,
    format: "iife",
    globalName: "app",
    platform: "browser",
    resolveExtensions: [".node.ts", ".ts", ".mjs", ".js", ".json"],
    define: { console: "device.console" },
    loader: { ".wav": "empty" },
    plugins: [fakeServices],
  });
  const text = outputFiles[0]?.text;
  const code = `(device) => {\n${text}\nreturn app;\n}`;
  return new Script(code, { filename: "application.js" }).runInThisContext();
}
