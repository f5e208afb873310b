import { createStore } from "zustand/vanilla";

export interface AlertButton {
  text: string;
  onPress?: () => void;
  /** "cancel" is also pressed by whoever dismisses the alert. */
  style?: "cancel";
}

export interface AlertRecord {
  title: string;
  text: string;
  /** Without buttons the alert has one that only closes it. */
  buttons?: readonly AlertButton[];
}

interface AlertState {
  /** The first is on screen, the others wait for it. */
  alerts: readonly (AlertRecord & { id: number })[];
  show(alert: AlertRecord): void;
  closeFirst(): void;
  /** What the Escape key and the system's back do. */
  dismissFirst(): void;
}

let lastId = 0;

const isSame = (one: AlertRecord, other: AlertRecord) =>
  one.title === other.title && one.text === other.text && !one.buttons && !other.buttons;

/** Logic shows its alerts here; the shell draws them. */
export const AlertStore = createStore<AlertState>()((set, get) => ({
  alerts: [],
  show(alert) {
    // Without network several downloads fail at once, and say so once.
    if (get().alerts.some((shown) => isSame(shown, alert))) return;
    lastId += 1;
    const added = { ...alert, id: lastId };
    set(({ alerts }) => ({ alerts: [...alerts, added] }));
  },
  closeFirst: () => set(({ alerts }) => ({ alerts: alerts.slice(1) })),
  dismissFirst() {
    const [first] = get().alerts;
    get().closeFirst();
    first?.buttons?.find(({ style }) => style === "cancel")?.onPress?.();
  },
}));
