/** Marks features that the app deliberately doesn't have yet. Does nothing. */
export class NeedToImplement {
  static show(_feature?: string): void {}
}
