const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// Bundled code holds the settings of its build: what an earlier build with others left is no use.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { isPublicConfig: true }).exp);
config.resolver.assetExts.push("wasm");

// Animated lists bring all the code of lists along for browsers, where nothing uses them.
const unused = ["./components/AnimatedFlatList", "./components/AnimatedSectionList"];
const replaced = {
  "react-native-screens": `${__dirname}/app/navigation/start/browserScreens`,
  "react-native-svg": `${__dirname}/app/core/ui/svg/browserSvg`,
};
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform !== "web") return context.resolveRequest(context, name, platform);
  if (unused.includes(name)) return { type: "empty" };
  return context.resolveRequest(context, replaced[name] ?? name, platform);
};

// Modules run when they are first used, so that the first page waits only for its own.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

module.exports = config;
