/**
 * The ranks of the folders in `app/`, lowest first. Files may only import from their own rank or a
 * lower one. Type-only imports are exempt: they vanish at runtime.
 */
const RANKS: readonly string[][] = [
  ["platform", "assets"],
  ["core"],
  ["i18n", "preferences"],
  ["api"],
  ["database"],
  ["sync"],
  ["auth", "languages", "learning", "player", "quiz", "catalogue", "content", "devtools"],
  ["core/ui"],
  ["scenes"],
  ["navigation"],
];

const SCREEN_RANK = 7;
const TESTING = /\.test\.tsx?$|\/testing\//;

/** `core/ui` has a rank of its own. All other subfolders have the rank of their folder. */
const rankOf = (file: string): number => {
  const [, folder, below] = file.match(/^app\/([^/]+)\/(?:([^/]+)\/)?/) ?? [];
  const rankNamed = (name: string) => RANKS.findIndex((rank) => rank.includes(name));
  return Math.max(rankNamed(`${folder}/${below}`), rankNamed(`${folder}`));
};

/** The ranks as a text that is shown with the errors, lowest first. */
export const importOrder = (): string => RANKS.map((rank) => rank.join(", ")).join(" < ");

const areaOf = (file: string): string | undefined => file.match(/^app\/scenes\/([^/]+)\//)?.[1];

const LAZY_MODULES = "app/navigation/lazyModules.ts";
/** Files that can be imported lazily from anywhere, because they share no code with others. */
const ALONE = /^app\/(assets|i18n\/dictionaries|platform)\//;

/** Why an import isn't allowed; undefined if it is allowed. `to` is a file or a package. */
export function importFault(from: string, to: string, isLazy = false): string | undefined {
  if (TESTING.test(from) || !from.startsWith("app/")) return;
  if (isLazy && to.startsWith("app/") && to !== LAZY_MODULES && !ALONE.test(to)) {
    return `export it from ${LAZY_MODULES}, and import() that file instead`;
  }
  if (to.startsWith("standin/")) return "the app must not import the local server";
  if (TESTING.test(to)) return "only tests may import test code";
  const rank = rankOf(from);
  if (rank < 0) return;
  if (rank > 0 && rank < SCREEN_RANK && /^(react-native|expo)(-|\/|$)/.test(to)) {
    return "logic has to run without a screen or a device: use app/platform";
  }
  if (rankOf(to) > rank) return "imports must point to the same rank or a lower one";
  const [area, otherArea] = [areaOf(from), areaOf(to)];
  if (area && otherArea && otherArea !== area && otherArea !== "shared") {
    return "areas of scenes must not import each other: navigate by route name";
  }
}
