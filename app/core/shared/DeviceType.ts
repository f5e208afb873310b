/**
 * `PHONE` is 0 and therefore falsy, so compare values explicitly.
 */
export enum DeviceType {
  PHONE,
  TABLET,
}
