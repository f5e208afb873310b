/** A complete record: what the server left out keeps its default. */
export function recordFromServer<Settings extends object>(
  defaults: Settings,
  serverNames: Record<keyof Settings, string>,
  values: Record<string, unknown>,
): Settings {
  const given = Object.entries<string>(serverNames).filter(
    ([, serverName]) => values[serverName] !== undefined,
  );
  return {
    ...defaults,
    ...Object.fromEntries(given.map(([name, serverName]) => [name, values[serverName]])),
  };
}
