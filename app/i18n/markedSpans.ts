import { _ } from "./_";

export interface Span {
  text: string;
  /** 1 or 2 for the phrase that "%1%" or "%2%" surrounds in the English text. */
  mark?: number;
}

/**
 * A text in the learner's language, cut where its marked phrases begin and end:
 * `markedSpans("Read our %1%terms%1%")` gives "Read our " and, marked 1, "terms".
 */
export function markedSpans(text: string, ...values: unknown[]): Span[] {
  const sentence = _(text, ...values);
  const phrases = [...text.matchAll(/%(\d)%.+?%\1%/gs)]
    .map(([phrase, mark]) => ({ text: _(phrase, ...values), mark: Number(mark) }))
    .map((phrase) => ({ ...phrase, start: sentence.indexOf(phrase.text) }))
    .filter(({ start }) => start >= 0)
    .sort((first, second) => first.start - second.start);
  const spans: Span[] = [];
  let end = 0;
  for (const { start, ...phrase } of phrases) {
    spans.push({ text: sentence.slice(end, start) }, phrase);
    end = start + phrase.text.length;
  }
  return [...spans, { text: sentence.slice(end) }].filter((span) => span.text !== "");
}
