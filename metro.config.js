const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// Bundled code holds the settings of its build: what an earlier build with others left is no use.
const { exp } = getConfig(__dirname, { isPublicConfig: true });
config.cacheVersion = JSON.stringify(exp);
config.resolver.assetExts.push("wasm");

// Browsers need nothing of the phone's screens, so their code stays away from the first page.
const browserScreens = `${__dirname}/app/navigation/start/browserScreens`;
// Learners get no code of the pages for developers.
const isForDevelopers = exp.extra.isDeveloperMode;
config.resolver.resolveRequest = (context, name, platform) => {
  if (!isForDevelopers && name.startsWith("@/scenes/devtools/")) return { type: "empty" };
  const replaced = platform === "web" && name === "react-native-screens";
  return context.resolveRequest(context, replaced ? browserScreens : name, platform);
};

// Modules run when they are first used, so that the first page waits only for its own.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

module.exports = config;
