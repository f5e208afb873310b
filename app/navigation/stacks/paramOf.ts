/**
 * For `getId`, where a page can be asked for while it is shown with something else: without it, what is
 * shown would stay.
 */
export const paramOf =
  (name: string) =>
  ({ params }: { params?: object }) =>
    (params as Readonly<Record<string, string>> | undefined)?.[name];
