import { readdirSync, readFileSync, writeFileSync } from "node:fs";
import path from "node:path";
import { STORAGE_KEYS } from "../app/core/storage/STORAGE_KEYS";
import { PREFIX } from "../app/platform/keyValue/PREFIX";

/** Starts the database's worker. The app takes it over, or starts another one if it has failed. */
const scriptFor = (worker: string) => `<script>
      if (localStorage.getItem(${JSON.stringify(PREFIX + STORAGE_KEYS.USER.ID)}) > 0) {
        databaseWorker = new Worker(${JSON.stringify(worker)});
        databaseWorker.onerror = () => {
          databaseWorker.terminate();
          databaseWorker = undefined;
        };
      }
    </script>`;

/** Makes the page start the database of signed-in learners while the app's code is loading. */
export function startDatabaseEarly(folder: string): void {
  const files = readdirSync(folder, { recursive: true, encoding: "utf8" });
  const worker = files.find((name) => /^worker-.*\.js$/.test(path.basename(name)));
  if (!worker) throw new Error("The exported app has no database worker.");
  const page = path.join(folder, "index.html");
  const html = readFileSync(page, "utf8");
  const script = scriptFor(`/${worker.split(path.sep).join("/")}`);
  writeFileSync(
    page,
    html.replace("<title>", (title) => `${script}\n    ${title}`),
  );
}
