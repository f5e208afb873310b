import { existsSync, readFileSync, statSync } from "node:fs";
import path from "node:path/posix";
import { importFault } from "./importRules";

const ENDINGS = ["", ".ts", ".tsx", "/index.ts", "/index.tsx"];
const STATEMENT =
  /^\s*(?:import|export)\s+(?!type\s)([^"';()]*?)\s*from\s*"([^"]+)"|^\s*import\s+"([^"]+)"/gm;
const LAZY = /\bimport\("([^"]+)"\)/g;

interface Import {
  to: string;
  /** True for `import()`, which loads the file later and so can't cause a circular import. */
  isLazy: boolean;
}

/** `{ type A, type B }` imports nothing at runtime. */
const isTypeOnly = (names: string) =>
  /^\{.*\}$/s.test(names) &&
  names
    .slice(1, -1)
    .split(",")
    .map((name) => name.trim())
    .every((name) => name === "" || name.startsWith("type "));

function resolve(from: string, name: string): string {
  const base = name.startsWith("@/")
    ? path.join("app", name.slice(2))
    : name.startsWith(".")
      ? path.join(path.dirname(from), name)
      : undefined;
  if (base === undefined) return name;
  const found = ENDINGS.map((ending) => base + ending).find(
    (file) => existsSync(file) && statSync(file).isFile(),
  );
  return found ?? base;
}

function importsOf(file: string): Import[] {
  const text = readFileSync(file, "utf8");
  const found = (name: string, isLazy: boolean) => ({ to: resolve(file, name), isLazy });
  return [
    ...[...text.matchAll(STATEMENT)]
      .filter(([, names]) => names === undefined || !isTypeOnly(names))
      .map(([, , from, bare]) => found((from ?? bare) as string, false)),
    ...[...text.matchAll(LAZY)].map(([, name]) => found(name as string, true)),
  ];
}

/** Finds the circular imports, each of them as a list of files. */
function circles(graph: Map<string, string[]>): string[][] {
  const done = new Set<string>();
  const way: string[] = [];
  const found: string[][] = [];
  const visit = (file: string) => {
    const at = way.indexOf(file);
    if (at >= 0) {
      found.push([...way.slice(at), file]);
      return;
    }
    if (done.has(file)) return;
    way.push(file);
    for (const next of graph.get(file) ?? []) visit(next);
    way.pop();
    done.add(file);
  };
  for (const file of graph.keys()) visit(file);
  return found;
}

/** An error message for each import that breaks the rules, and for each circular import. */
export function importFaults(files: readonly string[]): string[] {
  const imports = new Map(files.map((file) => [file, importsOf(file)]));
  const refused = [...imports].flatMap(([file, list]) =>
    list.flatMap(({ to, isLazy }) => {
      const fault = importFault(file, to, isLazy);
      return fault ? [`${file} imports ${to}: ${fault}`] : [];
    }),
  );
  const graph = new Map(
    [...imports].map(([file, list]) => [file, list.filter((i) => !i.isLazy).map((i) => i.to)]),
  );
  return [...refused, ...circles(graph).map((way) => `a circle: ${way.join(" > ")}`)];
}
