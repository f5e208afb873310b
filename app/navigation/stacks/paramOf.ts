/**
 * For a screen's `getId`: identifies the page by this parameter. Otherwise, opening the page for
 * another item while it is shown would change nothing.
 */
export const paramOf =
  (name: string) =>
  ({ params }: { params?: object }) =>
    (params as Readonly<Record<string, string>> | undefined)?.[name];
