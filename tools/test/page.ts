import { builtinEnvironments, type Environment } from "vitest/runtime";

const page = builtinEnvironments["happy-dom"];

/**
 * A page that stays when its tests are over: what still loads then finds its window, instead of
 * failing the run. Each file of tests has a process of its own, which takes the page along.
 */
export default {
  ...page,
  async setup(global, options) {
    await page.setup(global, options);
    return { teardown() {} };
  },
} satisfies Environment;
