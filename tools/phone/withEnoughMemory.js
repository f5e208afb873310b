const { withGradleProperties } = require("expo/config-plugins");

const MEMORY = "-Xmx4g -XX:MaxMetaspaceSize=1g";

/** The template's share is too small for a release with all of these packages. */
module.exports = (config) =>
  withGradleProperties(config, (properties) => {
    const line = properties.modResults.find(({ key }) => key === "org.gradle.jvmargs");
    if (!line) throw new Error("The Gradle properties say nothing of memory.");
    line.value = MEMORY;
    return properties;
  });
