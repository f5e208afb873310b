/**
 * Who may import whom. Lower folders know nothing of higher ones, so an import points to the same
 * rank or down. Type-only imports are free: they vanish.
 */
const RANKS: readonly RegExp[] = [
  /^app\/platform\//,
  /^app\/(core\/(?!ui\/)|navigation\/navigator\/)/,
  /^app\/(i18n\/(?!change\/)|learning\/settings\/)/,
  /^app\/api\//,
  /^app\/database\//,
  /^app\/sync\//,
  /^app\/(auth|learning|player|quiz|catalogue|content|settings|devtools|i18n\/change)\//,
  /^app\/(core\/ui|assets)\//,
  /^app\/scenes\//,
  /^app\/navigation\/(stacks|start)\//,
];

const SCREEN_RANK = 7;
const TESTING = /\.test\.tsx?$|\/testing\//;

const rankOf = (file: string): number => RANKS.findIndex((rank) => rank.test(file));

const areaOf = (file: string): string | undefined => file.match(/^app\/scenes\/([^/]+)\//)?.[1];

/** What is wrong with one import, or nothing. The target is a file, or a package's name. */
export function importFault(from: string, to: string): string | undefined {
  if (TESTING.test(from) || !from.startsWith("app/")) return;
  if (to.startsWith("standin/")) return "the application never imports the stand-in server";
  if (TESTING.test(to)) return "only tests import what is made for tests";
  const rank = rankOf(from);
  if (rank < 0) return;
  if (rank > 0 && rank < SCREEN_RANK && /^(react-native|expo)(-|\/|$)/.test(to)) {
    return "logic runs without a screen or a device: use app/platform";
  }
  if (rankOf(to) > rank) return "an import points to the same rank or down";
  const [area, otherArea] = [areaOf(from), areaOf(to)];
  if (area && otherArea && otherArea !== area && otherArea !== "shared") {
    return "areas of screens don't know each other: go there by route name";
  }
}
