import { Asset } from "expo-asset";
import { ANIMATIONS } from "@/assets/ANIMATIONS";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { SOUND_EFFECTS } from "@/assets/SOUND_EFFECTS";

/**
 * Loads the app's pictures, sounds and animations into the browser's cache. Loads one file at a
 * time, so that other requests aren't slowed down.
 */
export async function loadAssets(): Promise<void> {
  for (const file of [...Object.values(IMAGE_ASSETS), ...Object.values(SOUND_EFFECTS)])
    await (await fetch(Asset.fromModule(file).uri)).arrayBuffer();
  for (const load of Object.values(ANIMATIONS)) await load();
}
