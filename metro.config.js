const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// Bundled code contains the build's settings, so the cache is only valid for the same settings.
const { exp } = getConfig(__dirname, { isPublicConfig: true });
config.cacheVersion = JSON.stringify(exp);
config.resolver.assetExts.push("wasm");

// Browsers don't need the native screens, so leave out their code to load the first page faster.
const browserScreens = `${__dirname}/app/navigation/start/browserScreens`;
// Leave the code of the developer pages out of builds for learners.
const isForDevelopers = exp.extra.isDeveloperMode;
config.resolver.resolveRequest = (context, name, platform) => {
  if (!isForDevelopers && name.startsWith("@/scenes/devtools/")) return { type: "empty" };
  const replaced = platform === "web" && name === "react-native-screens";
  return context.resolveRequest(context, replaced ? browserScreens : name, platform);
};

// Evaluate modules when they are first used, so that the first page only waits for those it needs.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

module.exports = config;
