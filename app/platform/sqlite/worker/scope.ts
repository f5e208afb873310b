/** What the bundler and the engine's package look for in the worker's scope. */
Object.assign(globalThis, {
  // Where `import.meta` is read from: the bundler fills it for pages only.
  __ExpoImportMetaRegistry: { url: location.href },
  // Otherwise each start warns of a file system that isn't used here.
  sqlite3ApiConfig: { warn() {} },
});
