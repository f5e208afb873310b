/** Android gets its databases by download alone. */
export class DatabaseInitializatorAndroid {
  async initialize(): Promise<void> {}
}
