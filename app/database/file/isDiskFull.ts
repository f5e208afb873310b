/** Matches the error messages of SQLite, phones and browsers for a full disk. */
const FULL_DISK = /disk is full|disk I\/O error|no space left|quota/i;

export const isDiskFull = (failure: unknown): boolean => FULL_DISK.test(String(failure));
