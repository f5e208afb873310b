import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { queueSettings } from "./unsentSettings";

const KEY = STORAGE_KEYS.SETTINGS.USER_TRAILS;
const SEPARATOR = "|";

/** The hints that the learner has already seen on any device. */
export class UserTrailSettings {
  private trails: string[] | undefined;

  constructor(private readonly storage: LocalStorage) {}

  isTrailed(code: string): boolean {
    return this.getTrails().includes(code);
  }

  /** Stores that the learner has seen a hint. Call `sendSettings` afterwards to tell the server. */
  addTrail(code: string): void {
    if (this.isTrailed(code)) return;
    const trails = [...this.getTrails(), code];
    this.save(trails);
    queueSettings({ ios_mobile_help: trails.join(SEPARATOR) });
  }

  /** Saves the hints that the server has sent, so they needn't be sent back. */
  saveTrails(text: string): void {
    this.save(text.split(SEPARATOR));
  }

  private getTrails(): string[] {
    this.trails ??= this.storage.getAny<string[]>(KEY, []);
    return this.trails;
  }

  private save(trails: string[]): void {
    this.trails = trails;
    this.storage.setAny(KEY, trails);
  }
}
