const { withGradleProperties } = require("expo/config-plugins");

const MEMORY = "-Xmx4g -XX:MaxMetaspaceSize=1g";

/** Gives Gradle more memory: the template's default is too little for a release of this app. */
module.exports = (config) =>
  withGradleProperties(config, (properties) => {
    const line = properties.modResults.find(({ key }) => key === "org.gradle.jvmargs");
    if (!line) throw new Error("The Gradle properties have no org.gradle.jvmargs.");
    line.value = MEMORY;
    return properties;
  });
