import { builtinEnvironments, type Environment } from "vitest/runtime";

const page = builtinEnvironments["happy-dom"];

/**
 * A DOM that isn't removed after the tests, because code that is still loading would fail without
 * `window`. Each test file has its own process, and the DOM disappears with it.
 */
export default {
  ...page,
  async setup(global, options) {
    await page.setup(global, options);
    return { teardown() {} };
  },
} satisfies Environment;
