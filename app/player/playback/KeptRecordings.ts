import { audioLinkOf } from "./audioLinkOf";
import { SoundFile } from "./SoundFile";

/** Downloads recordings that are played repeatedly, each only once. `remove` deletes them. */
export class KeptRecordings {
  private readonly links = new Map<number, Promise<string>>();
  private readonly files: SoundFile[] = [];
  private readonly leaving = new AbortController();

  /** Returns a file path for `AudioPlayer`. */
  linkOf(contentId: number): Promise<string> {
    const link = this.links.get(contentId) ?? this.fetch(contentId);
    this.links.set(contentId, link);
    return link;
  }

  async remove(): Promise<void> {
    this.leaving.abort();
    await Promise.allSettled(this.links.values());
    for (const file of this.files) await file.remove();
  }

  private async fetch(contentId: number): Promise<string> {
    try {
      const link = await audioLinkOf(contentId);
      if (!link.startsWith("http")) return link;
      const file = new SoundFile();
      this.files.push(file);
      return await file.fetch(link, this.leaving.signal);
    } catch (error) {
      // Forget the failed download, so that the next call tries again.
      this.links.delete(contentId);
      throw error;
    }
  }
}
