import { mkdirSync, mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { importFaults } from "./imports";

const home = process.cwd();
afterEach(() => process.chdir(home));

function faultsIn(files: Record<string, string>): string[] {
  process.chdir(mkdtempSync(path.join(tmpdir(), "imports-")));
  for (const [file, text] of Object.entries(files)) {
    mkdirSync(path.dirname(file), { recursive: true });
    writeFileSync(file, text);
  }
  return importFaults(Object.keys(files));
}

test("the import check reports four kinds of forbidden imports", () => {
  const faults = faultsIn({
    "app/core/a.ts": 'import { b } from "@/api/b";\nexport const a = b;',
    "app/api/b.ts": 'import {\n  c,\n} from "./c";\nexport const b = c;',
    "app/api/c.ts":
      'import { b } from "./b";\nimport { View } from "react-native";\nexport const c = b;',
    "app/scenes/quiz/d.tsx": 'import "../search/e";',
    "app/scenes/search/e.tsx": 'export * from "../shared/f";',
    "app/scenes/shared/f.tsx": "export const f = 1;",
  });
  expect(faults.map((fault) => fault.split(":")[0])).toEqual([
    "app/core/a.ts imports app/api/b.ts",
    "app/api/c.ts imports react-native",
    "app/scenes/quiz/d.tsx imports app/scenes/search/e.tsx",
    "a circle",
  ]);
});

test("the import check accepts type imports and lazy circular imports", () => {
  const faults = faultsIn({
    "app/core/a.ts":
      'import type { B } from "@/navigation/b";\nimport { type C } from "@/navigation/b";',
    "app/navigation/b.ts": 'export const b = () => import("./lazyModules");',
    "app/navigation/lazyModules.ts": 'export { b } from "./b";',
  });
  expect(faults).toEqual([]);
});
