import { GenresLoader } from "@/auth/genres/GenresLoader";
import type { Initializator } from "./Initializer";

/** The explore page orders its sections by the learner's genres, so that it waits for them. */
export class GenresInitializator implements Initializator {
  async init(): Promise<void> {
    await GenresLoader.getInstance().init();
  }
}
