import { createStore } from "zustand/vanilla";

export interface AlertButton {
  text: string;
  onPress?: () => void;
  /** A "cancel" button is also pressed when the alert is dismissed. */
  style?: "cancel";
}

export interface AlertRecord {
  title: string;
  text: string;
  /** Without buttons, the alert gets one that only closes it. */
  buttons?: readonly AlertButton[];
}

interface AlertState {
  /** Only the first alert is shown. The others wait until it is closed. */
  alerts: readonly (AlertRecord & { id: number })[];
  show(alert: AlertRecord): void;
  closeFirst(): void;
  /** Called for the Escape key and the system's back button. */
  dismissFirst(): void;
}

let lastId = 0;

const isSame = (one: AlertRecord, other: AlertRecord) =>
  one.title === other.title && one.text === other.text && !one.buttons && !other.buttons;

/** Alerts to show. Code without UI adds them here, and the app's root renders them. */
export const AlertStore = createStore<AlertState>()((set, get) => ({
  alerts: [],
  show(alert) {
    // Show the same message only once, for example if several downloads fail offline.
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
