/**
 * For the `getId` option of a screen: a page with a different value of this parameter is a
 * different page. Otherwise, opening another item while the page is shown would do nothing.
 */
export const paramOf =
  (name: string) =>
  ({ params }: { params?: object }) =>
    (params as Readonly<Record<string, string>> | undefined)?.[name];
