const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// Bundled code holds the settings of its build: what an earlier build with others left is no use.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { isPublicConfig: true }).exp);
config.resolver.assetExts.push("wasm");

// Animated lists bring all the code of lists along for browsers, where nothing uses them.
const unused = ["./components/AnimatedFlatList", "./components/AnimatedSectionList"];
config.resolver.resolveRequest = (context, name, platform) =>
  platform === "web" && unused.includes(name)
    ? { type: "empty" }
    : context.resolveRequest(context, name, platform);

module.exports = config;
