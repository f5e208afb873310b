import { settingsFor } from "./settings";

/** Prints the settings that a build needs to use the local server, as lines for `.env`. */
for (const [name, value] of Object.entries(settingsFor("localhost:8080")))
  console.log(`${name}=${value}`);
