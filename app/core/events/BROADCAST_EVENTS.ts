/**
 * Names the events of the event bus. Values must be distinct, because listeners are stored under
 * the text.
 */
export const BROADCAST_EVENTS = {
  ABORT_SYNC: "broadcast_event_abort_sync",
  CHANGE_LANGUAGE: "broadcast_event_change_language",
  DEVTOOLS: { LOGS_REFRESHED: "broadcast_event_devtools_logs_refreshed" },
  LOGOUT_NEEDED: "broadcast_event_logout_needed",
  ON_FILTER_DONE_PRESS: "broadcast_event_on_filter_done_press",
  TOGGLE_FILTER_DISABLE: "broadcast_event_toggle_filter_disable",
} as const;
