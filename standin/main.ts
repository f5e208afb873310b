import { createStandin } from "./createStandin";

/** Runs the server without the app: `node --import tsx standin/main.ts 8080`. */
createStandin({ port: Number(process.argv[2] ?? 8080), isOutlived: true }).then(
  ({ url }) => console.log(`The local server runs at ${url}`),
  (error) => {
    console.error(error);
    process.exitCode = 1;
  },
);
