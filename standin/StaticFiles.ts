import { existsSync, readFileSync, statSync } from "node:fs";
import path from "node:path";
import { FileResponse, HttpError } from "./requests/responses";
import type { Settings } from "./settings";

const TYPES: Record<string, string> = {
  ".css": "text/css",
  ".html": "text/html; charset=utf-8",
  ".ico": "image/x-icon",
  ".jpg": "image/jpeg",
  ".js": "text/javascript",
  ".json": "application/json",
  ".mp3": "audio/mpeg",
  ".mp4": "video/mp4",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".ttf": "font/ttf",
  ".wasm": "application/wasm",
};
/** File names that contain a hash of the content: browsers can cache these files forever. */
const HASHED_NAME = /[-.][0-9a-f]{20,}\./;

/** Serves the exported app. Its page gets a script that tells the app how to reach this server. */
export class StaticFiles {
  constructor(
    private readonly folder: string,
    private readonly settings: Settings,
  ) {}

  async respond(pathname: string): Promise<FileResponse> {
    const file = this.fileFor(decodeURIComponent(pathname));
    return new FileResponse(this.read(file), TYPES[path.extname(file)], {
      "cache-control": HASHED_NAME.test(file) ? "public, max-age=31536000, immutable" : "no-cache",
    });
  }

  /** Returns index.html for a path without an extension: it is one of the app's own routes. */
  private fileFor(pathname: string): string {
    const file = path.join(this.folder, path.normalize(`/${pathname}`));
    if (existsSync(file) && statSync(file).isFile()) return file;
    if (path.extname(pathname)) throw new HttpError(404, "not-found", `There is no ${pathname}.`);
    return path.join(this.folder, "index.html");
  }

  private read(file: string): Uint8Array {
    const bytes = readFileSync(file);
    if (path.basename(file) !== "index.html") return bytes;
    const script = `<script>window.qolveraSettings=${JSON.stringify(this.settings)}</script>`;
    return Buffer.from(bytes.toString("utf8").replace("<head>", () => `<head>${script}`));
  }
}
