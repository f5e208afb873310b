import { splitByPhrases } from "./splitByPhrases";

test.each([
  [
    "I accept the terms of use and the policy.",
    ["terms of use", "policy"],
    "I accept the [terms of use] and the [policy].",
  ],
  ["Aim (5 min) + more", ["(5 min) +"], "Aim [(5 min) +] more"],
  ["the term in the terms", ["term", "terms"], "the [term] in the [terms]"],
  ["nothing to mark", ["", "absent"], "nothing to mark"],
])('in "%s", the phrases %j are marked: "%s"', (text, phrases, expected) => {
  const shown = splitByPhrases(text, phrases).map(({ part, isPhrase }) =>
    isPhrase ? `[${part}]` : part,
  );
  expect(shown.join("")).toBe(expected);
});
