const { mkdirSync, writeFileSync } = require("node:fs");
const path = require("node:path");
const { withAndroidManifest, withDangerousMod } = require("expo/config-plugins");

const NAME = "network_security_config";

const configOf = (rules) =>
  `<?xml version="1.0" encoding="utf-8"?>\n<network-security-config>${rules}</network-security-config>\n`;

const pinsOf = (domain, keys) => `
  <domain-config>
    <domain includeSubdomains="true">${domain}</domain>
    <pin-set>${keys.map((key) => `\n      <pin digest="SHA-256">${key}</pin>`).join("")}
    </pin-set>
  </domain-config>
`;

/** Debug builds load their code over HTTP, without encryption, from the developer's machine. */
const OPEN = '<base-config cleartextTrafficPermitted="true" />';

/**
 * Certificate pinning: release builds only connect to the production server if it uses one of the
 * keys in `SSL_KEYS`. Without this setting, nothing is changed.
 */
module.exports = (config) => {
  const { SSL_KEYS, API_DOMAIN_PRODUCTION } = config.extra?.settings ?? {};
  if (!SSL_KEYS || !API_DOMAIN_PRODUCTION) return config;
  const rules = {
    main: pinsOf(API_DOMAIN_PRODUCTION.replace(/:\d+$/, ""), SSL_KEYS.split("||")),
    debug: OPEN,
  };

  const withFiles = withDangerousMod(config, [
    "android",
    (project) => {
      for (const [variant, text] of Object.entries(rules)) {
        const folder = path.join(
          project.modRequest.platformProjectRoot,
          `app/src/${variant}/res/xml`,
        );
        mkdirSync(folder, { recursive: true });
        writeFileSync(path.join(folder, `${NAME}.xml`), configOf(text));
      }
      return project;
    },
  ]);
  return withAndroidManifest(withFiles, (project) => {
    const [application] = project.modResults.manifest.application;
    application.$["android:networkSecurityConfig"] = `@xml/${NAME}`;
    return project;
  });
};
