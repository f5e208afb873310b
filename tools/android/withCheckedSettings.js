const { WarningAggregator, withDangerousMod } = require("expo/config-plugins");
const { missingSettings, wrongSettings } = require("./settingFaults");

/** Stops the build if a setting is invalid, and prints a warning if one is missing. */
module.exports = (config) =>
  withDangerousMod(config, [
    "android",
    (project) => {
      const settings = config.extra?.settings ?? {};
      const wrong = wrongSettings(settings);
      if (!Number.isInteger(config.android.versionCode))
        wrong.push("VERSION_CODE has to be a whole number.");
      if (wrong.length > 0) throw new Error(wrong.join("\n"));
      const missing = missingSettings(settings);
      if (missing.length > 0)
        WarningAggregator.addWarningAndroid("settings", `Missing: ${missing.join(", ")}`);
      return project;
    },
  ]);
