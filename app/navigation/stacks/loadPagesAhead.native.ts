/** The phone has the code of all pages. */
export const loadPagesAhead = async () => {};
