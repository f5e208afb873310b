/** Returns how many letters must be added, removed or replaced to turn one text into the other. */
export function levenshteinDistance(first: string, second: string): number {
  let row = Array.from({ length: second.length + 1 }, (_, column) => column);
  for (let at = 0; at < first.length; at++) {
    const next = [at + 1];
    for (let column = 1; column <= second.length; column++) {
      const replaced = (row[column - 1] ?? 0) + (first[at] === second[column - 1] ? 0 : 1);
      next.push(Math.min((row[column] ?? 0) + 1, (next[column - 1] ?? 0) + 1, replaced));
    }
    row = next;
  }
  return row[second.length] ?? 0;
}
