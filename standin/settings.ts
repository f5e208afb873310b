/*
 * Holds the values that the server and the app must agree on, and hands the app its copy through
 * settingsFor. checkSignature builds the names of the signing keys from the server and the
 * upper-cased key id, so a key added under another pattern is never found.
 */
import { SAMPLE_ACCOUNTS, SAMPLE_PASSWORD } from "./control/sampleAccounts";

/** The keys that sign requests, by server and key id. */
export const SIGNATURE_SECRETS = {
  SIGNATURE_KEY_PROD_THIS: "vN3kT8sQ1xZr5LpY7hWd2GcB9mJf4RuA",
  SIGNATURE_KEY_PROD_STATIC: "e6PzH0tMq8VyK2nXj5DwS7bLc3GrF9Ua",
  SIGNATURE_KEY_PROD_IF: "Y4dRk9CfT1uJw6QmZ8hBx3NsV5pGe7La",
  SIGNATURE_KEY_DEMO_THIS: "b7LqW2xHn9TfM4vKz6RcP1yDs8GjU3Ea",
  SIGNATURE_KEY_DEMO_STATIC: "K5gYt3ZpB8rNd1VwJ7mXh4QcF6sLe9Ua",
  SIGNATURE_KEY_DEMO_IF: "r2HvC6jUf8PkX4sTn1GzM9wDb5LyQ7Ea",
};

/**
 * Tokens also seals with clientSecret, so tokens issued under another value are read as forged.
 */
export const OAUTH = {
  clientId: "lsgdmccosk",
  clientSecret: "standins",
  redirectUri: "https://qolvera.invalid/signed-in",
};

export const ARCHIVE_SALT = "salt";

/**
 * Values can only be strings, which is why settingsFor sends the sample accounts as JSON text.
 */
export type Settings = Record<string, string>;

/** The secure configuration that the app needs to reach the server at this host. */
export const settingsFor = (host: string): Settings => ({
  API_PROTOCOL: "http://",
  API_DOMAIN_PRODUCTION: host,
  API_DOMAIN_DEMO_1: host,
  API_DOMAIN_DEMO_2: host,
  API_SERVER_CHOICE: "0",
  WEB_DOMAINS: host,
  SUPPORT_EMAIL: "support@example.com",
  OAUTH_CLIENT_SECRET: OAUTH.clientSecret,
  OAUTH_REDIRECT_URI: OAUTH.redirectUri,
  ...SIGNATURE_SECRETS,
  ARCHIVE_ENCRYPTION_SALT: ARCHIVE_SALT,
  RECOMBEE_KEY_PROD: "standin",
  RECOMBEE_SECRET_PROD: "standin",
  YOUTUBE_PLAYER_SOURCE_URL: `http://${host}/player/`,
  DEVELOPER_EMAIL_TEMPLATE: "dev-{0}@example.com",
  DEVELOPER_PASSWORD: SAMPLE_PASSWORD,
  DEVELOPER_ACCOUNTS_PROD: JSON.stringify(
    SAMPLE_ACCOUNTS.map(({ id, email, password, about }) => ({
      id,
      login: email,
      password,
      info: about,
    })),
  ),
});
