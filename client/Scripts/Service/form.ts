/** Lists travel joined by commas; what is undefined does not travel. */
export type Fields = Record<
  string,
  string | number | boolean | null | undefined | readonly (string | number)[]
>;

export function objectToForm(fields: Fields): string {
  return Object.entries(textsOf(fields))
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join("&");
}

/** The signature covers the same texts that the form carries. */
export function textsOf(fields: Fields): Record<string, string> {
  const given = Object.entries(fields).filter(([, value]) => value !== undefined);
  return Object.fromEntries(given.map(([name, value]) => [name, String(value)]));
}
