import { readdirSync, readFileSync } from "node:fs";
import path from "node:path";
import { SyntaxKind } from "typescript/ast";
import { createScanner } from "typescript/ast/scanner";

/** Finds calls of `_`, which translates a text, and `uiText`, which marks one for translation. */
const CALL = /(?<![\w.$])(?:_|uiText)\(/g;
const COMMENT_LINE = /^[ \t]*(?:\/\/|\/?\*).*$/gm;
const LITERALS = [SyntaxKind.StringLiteral, SyntaxKind.NoSubstitutionTemplateLiteral];
const OPENING = [SyntaxKind.OpenParenToken, SyntaxKind.OpenBracketToken, SyntaxKind.OpenBraceToken];
const CLOSING = [
  SyntaxKind.CloseParenToken,
  SyntaxKind.CloseBracketToken,
  SyntaxKind.CloseBraceToken,
];
const COMPARISONS = [SyntaxKind.EqualsEqualsEqualsToken, SyntaxKind.ExclamationEqualsEqualsToken];

/** Returns the texts that a call may translate: several if its first argument is a condition. */
function textsOfCall(code: string, start: number): string[] {
  const scanner = createScanner(true, undefined, code, start);
  const texts: string[] = [];
  let depth = 0;
  let isCompared = false;
  for (let token = scanner.scan(); token !== SyntaxKind.EndOfFile; token = scanner.scan()) {
    if (OPENING.includes(token)) depth++;
    if (CLOSING.includes(token)) depth--;
    if (depth < 0 || (depth === 0 && token === SyntaxKind.CommaToken)) break;
    if (depth === 0 && LITERALS.includes(token) && !isCompared) texts.push(scanner.getTokenValue());
    isCompared = COMPARISONS.includes(token);
  }
  return texts;
}

export function textsIn(source: string): string[] {
  const code = source.replace(COMMENT_LINE, "");
  return [...code.matchAll(CALL)].flatMap((call) => textsOfCall(code, call.index + call[0].length));
}

/** All texts in a folder that the code translates, with the files that contain them. */
export function textsInFolder(folder: string): Map<string, string[]> {
  const texts = new Map<string, string[]>();
  for (const name of readdirSync(folder, { recursive: true, encoding: "utf8" }).sort()) {
    if (!/\.tsx?$/.test(name) || /\.(test|generated)\.tsx?$/.test(name)) continue;
    const file = path.join(folder, name);
    for (const text of textsIn(readFileSync(file, "utf8"))) {
      texts.set(text, [...new Set([...(texts.get(text) ?? []), file])]);
    }
  }
  return texts;
}
