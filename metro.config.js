const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// Bundled code holds the settings of its build: what an earlier build with others left is no use.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { isPublicConfig: true }).exp);
config.resolver.assetExts.push("wasm");

// What packages bring along for browsers though the application does not use it: workers of the
// SQLite package, and animated lists with all the code of lists behind them.
const unused = [
  "sqlite3-worker1-bundler-friendly.mjs",
  "sqlite3-opfs-async-proxy.js",
  "./components/AnimatedFlatList",
  "./components/AnimatedSectionList",
];
config.resolver.resolveRequest = (context, name, platform) =>
  platform === "web" && unused.includes(name)
    ? { type: "empty" }
    : context.resolveRequest(context, name, platform);

module.exports = config;
