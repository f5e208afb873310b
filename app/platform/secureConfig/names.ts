/** What an operator sets for a build, as variables of the environment or in the file `.env`. */
export const SETTING_NAMES = [
  "API_PROTOCOL",
  "API_DOMAIN_PRODUCTION",
  "API_DOMAIN_DEMO_1",
  "API_DOMAIN_DEMO_2",
  "API_SERVER_CHOICE",
] as const;
