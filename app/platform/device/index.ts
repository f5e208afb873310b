import { random } from "../random";
import type { DeviceFacts } from "./types";

const ID_KEY = "qolvera-device-id";
const SMALLEST_TABLET_SIDE = 600;

const windowSize = () => ({ width: window.innerWidth, height: window.innerHeight });

/** In a browser, the size of the window decides whether the device counts as a tablet. */
export const deviceFacts = {
  isTablet: () => Math.min(...Object.values(windowSize())) >= SMALLEST_TABLET_SIDE,
  isPhysical: () => true,
  osVersion: () => undefined,
  async id() {
    const id = localStorage.getItem(ID_KEY) ?? random.uuid();
    localStorage.setItem(ID_KEY, id);
    return id;
  },
  windowSize,
} satisfies DeviceFacts;
