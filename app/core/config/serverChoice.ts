import { APP_CONFIG, APP_DOMAIN_DEMO_1, APP_DOMAIN_PRODUCTION } from "./APP_CONFIG";

/** Host of the chosen server, without the protocol. */
export function serverHost(): string {
  const { api, app } = APP_CONFIG;
  if (app.domain === APP_DOMAIN_PRODUCTION) return api.domain_production;
  return app.domain === APP_DOMAIN_DEMO_1 ? api.domain_demo_1 : api.domain_demo_2;
}

/** Picks the value for the chosen server. Both demo servers share their keys and accounts. */
export const ofServer = <Value>(values: { production: Value; demo: Value }): Value =>
  APP_CONFIG.app.domain === APP_DOMAIN_PRODUCTION ? values.production : values.demo;
