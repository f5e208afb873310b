/**
 * Gives the English wording of texts whose keys contain markers such as %1%. Each marked phrase
 * also has its own entry, because `markedSpans` translates it separately and then searches for it
 * in the translated sentence: "stay on track!" must occur there letter for letter.
 */
export const en = () => ({
  "%1%Terms of service%1%": "Terms of service",
  "%1%stay on track!%1%": "stay on track!",
  "%2%Privacy policy%2%": "Privacy policy",
  "By signing up, I agree to the %1%Terms of service%1%\nand %2%Privacy policy%2%.":
    "By signing up, I agree to the Terms of service\nand Privacy policy.",
  "With {0} minutes a day, you'll make fast progress. Let's set up a daily goal and reminders to %1%stay on track!%1%":
    "With {0} minutes a day, you'll make fast progress. Let's set up a daily goal and reminders to stay on track!",
  "With {0} minutes a day, you'll make good progress. Let's set up a daily goal and reminders to %1%stay on track!%1%":
    "With {0} minutes a day, you'll make good progress. Let's set up a daily goal and reminders to stay on track!",
  "{0} minutes a day is a great start! Let's set up a daily goal and reminders to %1%stay on track!%1%":
    "{0} minutes a day is a great start! Let's set up a daily goal and reminders to stay on track!",
});
