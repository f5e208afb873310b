/** Marks what the application deliberately does without for now; the caller simply goes on. */
export class NeedToImplement {
  static show(_feature?: string): void {}
}
