interface Part {
  start: number;
  part: string;
  isPhrase: boolean;
}

/** Splits the text so that each occurrence of a phrase is a separate part. */
export const splitByPhrases = (text: string, phrases: readonly string[]): Part[] => {
  const parts: Part[] = [];
  let plainFrom = 0;
  const add = (start: number, end: number, isPhrase: boolean) => {
    if (end > start) parts.push({ start, part: text.slice(start, end), isPhrase });
  };

  for (let at = 0; at < text.length; at++) {
    const phrase = phrases
      .filter((candidate) => candidate !== "" && text.startsWith(candidate, at))
      .reduce(
        (longest, candidate) => (candidate.length > longest.length ? candidate : longest),
        "",
      );
    if (phrase === "") continue;
    add(plainFrom, at, false);
    add(at, at + phrase.length, true);
    plainFrom = at + phrase.length;
    at = plainFrom - 1;
  }
  add(plainFrom, text.length, false);
  return parts;
};
