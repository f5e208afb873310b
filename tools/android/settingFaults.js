const HOST = "[\\w-]+(\\.[\\w-]+)*(:\\d+)?";
/** A SHA-256 hash in base 64. */
const KEY = "[A-Za-z0-9+/]{43}=";
const listOf = (item) => new RegExp(`^${item}(\\|\\|${item})*$`);

const host = [new RegExp(`^${HOST}$`), "a host without a protocol, such as learn.example"];
const address = [/^[a-z][\w+.-]*:\/\/\S+$/i, "a full URL, such as https://learn.example/player"];

/** The formats of settings in which a mistake would otherwise only show on learners' phones. */
const FORMS = {
  API_PROTOCOL: [/^https?:\/\/$/, "https:// or http://"],
  API_SERVER_CHOICE: [/^[012]$/, "0, 1 or 2"],
  API_DOMAIN_PRODUCTION: host,
  API_DOMAIN_DEMO_1: host,
  API_DOMAIN_DEMO_2: host,
  WEB_DOMAINS: [listOf(HOST), "hosts separated by ||, such as learn.example||www.learn.example"],
  SSL_KEYS: [listOf(KEY), "keys of 44 characters separated by ||, without a prefix"],
  OAUTH_REDIRECT_URI: address,
  YOUTUBE_PLAYER_SOURCE_URL: address,
  SUPPORT_EMAIL: [/^\S+@\S+$/, "an email address"],
};

const ofServer = (set) => [
  `SIGNATURE_KEY_${set}_THIS`,
  `SIGNATURE_KEY_${set}_STATIC`,
  `SIGNATURE_KEY_${set}_IF`,
];
const NEEDED = ["OAUTH_CLIENT_SECRET", "OAUTH_REDIRECT_URI", "ARCHIVE_ENCRYPTION_SALT"];
const DOMAINS = { 1: "API_DOMAIN_DEMO_2", 2: "API_DOMAIN_DEMO_1" };

/** An error message for each setting that has the wrong format. */
exports.wrongSettings = (settings) =>
  Object.entries(FORMS).flatMap(([name, [form, wanted]]) =>
    !settings[name] || form.test(settings[name]) ? [] : [`${name} has to be ${wanted}.`],
  );

/** The missing settings without which learners can't sign in or get no dictionary updates. */
exports.missingSettings = (settings) => {
  const demo = DOMAINS[settings.API_SERVER_CHOICE];
  const needed = [demo ?? "API_DOMAIN_PRODUCTION", ...NEEDED, ...ofServer(demo ? "DEMO" : "PROD")];
  return needed.filter((name) => !settings[name]);
};
