/** How spoken answers are made comparable. */
export const StrongAnswerFormatOptions = {
  isRemovePunctuation: true,
  isRemoveWhitespaces: true,
  isRemoveAccents: true,
} as const;
