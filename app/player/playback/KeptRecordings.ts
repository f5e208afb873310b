import { audioLinkOf } from "./audioLinkOf";
import { SoundFile } from "./SoundFile";

/** Recordings that are heard again and again: each comes from the server once, and stays until `remove`. */
export class KeptRecordings {
  private readonly links = new Map<number, Promise<string>>();
  private readonly files: SoundFile[] = [];
  private readonly leaving = new AbortController();

  /** What `AudioPlayer` plays it from. */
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
      // It is asked for again.
      this.links.delete(contentId);
      throw error;
    }
  }
}
