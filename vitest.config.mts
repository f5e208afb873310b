import { createRequire } from "node:module";
import { availableParallelism, loadavg } from "node:os";
import path from "node:path";
import { defineConfig, type TestProjectInlineConfiguration } from "vitest/config";

const require = createRequire(import.meta.url);
const inside = (name: string, file: string) =>
  path.join(path.dirname(require.resolve(`${name}/package.json`)), file);

const alias = [
  { find: /^@\//, replacement: `${path.resolve(import.meta.dirname, "app")}/` },
  { find: /^react-native$/, replacement: inside("react-native-web", "dist/cjs/index.js") },
  {
    find: /^\.\.?\/Expo\.fx$/,
    replacement: path.resolve(import.meta.dirname, "tools/test/noExpoEffects.ts"),
  },
];
const rest = [".tsx", ".ts", ".mjs", ".js", ".json"];
const packagesToTransform = [
  /node_modules\/(react-native-(?!web)|expo|@react-navigation|@shopify)/,
];

/** The first test of a file loads much of the app, which takes many seconds on a busy machine. */
const timeouts = { testTimeout: 60_000, hookTimeout: 60_000 };

/**
 * How long end-to-end tests wait for something to appear, in milliseconds. Everything takes much
 * longer if other tests run at the same time, as in `npm test`, or if the machine is busy.
 */
const isBusy = (loadavg()[0] ?? 0) > availableParallelism();
const e2eTimeout = Number(process.env.TIMEOUT) || (isBusy ? 60_000 : 15_000);

const inNode = (test: TestProjectInlineConfiguration["test"]): TestProjectInlineConfiguration => ({
  resolve: { alias, extensions: [".node.ts", ...rest] },
  test: { globals: true, environment: "node", ...timeouts, ...test },
});

export default defineConfig({
  test: {
    silent: "passed-only",
    // Background work may still log something after the last test. Ignore the resulting error.
    onUnhandledError: ({ message }) => !message?.includes('"onUserConsoleLog" was pending'),
    projects: [
      inNode({ name: "logic", include: ["{app,standin,tools}/**/*.test.ts"] }),
      inNode({
        name: "e2e",
        include: ["e2e/**/*.e2e.ts"],
        globalSetup: "e2e/setup.ts",
        env: { TIMEOUT: String(e2eTimeout) },
        expect: { poll: { timeout: e2eTimeout } },
      }),
      inNode({
        name: "bench",
        include: ["tools/bench/*.bench.ts"],
        testTimeout: 300_000,
        fileParallelism: false,
      }),
      {
        define: { __DEV__: "true", "process.env.EXPO_OS": '"web"' },
        resolve: {
          alias,
          extensions: [".node.ts", ".web.tsx", ".web.ts", ".web.js", ...rest],
          mainFields: ["browser", "module", "main"],
          conditions: ["browser", "module", "import", "default"],
        },
        test: {
          name: "screens",
          globals: true,
          ...timeouts,
          environment: "./tools/test/domEnvironment.ts",
          include: ["app/**/*.test.tsx"],
          setupFiles: ["tools/test/setupComponentTests.ts"],
          server: { deps: { inline: packagesToTransform } },
        },
      },
    ],
  },
});
