/**
 * Reads settings from the server, which may send numbers as strings. Missing settings get their
 * default.
 */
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
