const {
  AndroidConfig: { Manifest },
  withAndroidManifest,
} = require("expo/config-plugins");

/**
 * With a keyboard come keys that move through the page. Android would make the application's window anew
 * for them, and the learner would be back on the first page.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    Manifest.getMainActivityOrThrow(project.modResults).$["android:configChanges"] += "|navigation";
    return project;
  });
