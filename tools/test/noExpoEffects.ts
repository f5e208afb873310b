// Replaces Expo's startup code (reloading, polyfills) in tests. They don't need it, and only Expo's
// own bundler can load all of its parts.
export {};
