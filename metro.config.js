const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push("wasm");

// Workers inside the SQLite package that the application does not use.
const unused = ["sqlite3-worker1-bundler-friendly.mjs", "sqlite3-opfs-async-proxy.js"];
config.resolver.resolveRequest = (context, name, platform) =>
  unused.includes(name) ? { type: "empty" } : context.resolveRequest(context, name, platform);

module.exports = config;
