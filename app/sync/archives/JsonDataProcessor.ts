import { files } from "@/platform/files";
import { pathInside } from "./Unarchiver";

interface Index {
  addFiles: string[];
  removeFiles: string[];
}

/** Reads the JSON files of an unpacked archive. Its "main.json" lists their names. */
export class JsonDataProcessor {
  private index: Promise<Index> | undefined;

  constructor(private readonly directory: string) {}

  async getAddData<Entry>(): Promise<Entry[]> {
    return this.read<Entry>((await this.getIndex()).addFiles);
  }

  async getRemoveData<Entry>(): Promise<Entry[]> {
    return this.read<Entry>((await this.getIndex()).removeFiles);
  }

  private getIndex(): Promise<Index> {
    this.index ??= this.readJson<Index>("main.json").catch(() => {
      throw new Error("Failed to initialize. Make sure main.json exists and is valid.");
    });
    return this.index;
  }

  /**
   * Throws if any file can't be read. Otherwise, the changes in this file would be lost, because
   * the server only sends them once.
   */
  private async read<Entry>(names: readonly string[]): Promise<Entry[]> {
    const lists = await Promise.all(names.map((name) => this.readJson<Entry[]>(name)));
    return lists.filter(Array.isArray).flat() as Entry[];
  }

  private async readJson<Content>(name: string): Promise<Content> {
    return JSON.parse(await files.readText(pathInside(this.directory, name)));
  }
}
