/** The bundler reads `import.meta` from here and fills it for pages only. */
const scope = globalThis as { __ExpoImportMetaRegistry?: { url: string } };
scope.__ExpoImportMetaRegistry ??= { url: location.href };
