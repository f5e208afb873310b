const {
  AndroidConfig: { Manifest },
  withAndroidManifest,
} = require("expo/config-plugins");

/**
 * Keeps the page open when a keyboard with navigation keys is connected. By default, Android would
 * restart the app's activity, and the learner would be back on the first page.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    Manifest.getMainActivityOrThrow(project.modResults).$["android:configChanges"] += "|navigation";
    return project;
  });
