/** A complete record: what the server left out keeps its default. Its numbers may come as texts. */
export function recordFromServer<Settings extends Record<keyof Settings, number>>(
  defaults: Settings,
  serverNames: Record<keyof Settings, string>,
  values: Record<string, unknown>,
): Settings {
  const given = Object.entries<string>(serverNames).flatMap(([name, serverName]) => {
    const value = Number.parseFloat(String(values[serverName]));
    return Number.isNaN(value) ? [] : [[name, value]];
  });
  return { ...defaults, ...Object.fromEntries(given) };
}
