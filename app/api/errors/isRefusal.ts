import { isRecord } from "./isRecord";

const REFUSING_STATUSES: readonly unknown[] = [400, 401, 403];

/** Whether the server itself said no; a broken server or a hotel's network doesn't count. */
export const isRefusal = (failure: unknown): boolean =>
  isRecord(failure) &&
  REFUSING_STATUSES.includes(failure.code) &&
  isRecord(failure.data) &&
  Boolean(failure.data.error);
