// Stands in for what Expo does to the page at start (reloading, polyfills): it loads its parts in a
// way that only its own bundler knows, and a test has no use for them.
export {};
