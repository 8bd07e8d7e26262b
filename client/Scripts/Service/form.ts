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

export function formEntries(form: string): [name: string, value: string][] {
  return form.split("&").map((pair) => {
    const [name = "", value = ""] = pair.split("=");
    return [name, decodeURIComponent(value)];
  });
}

/** The signature covers the same texts that the form carries. */
export function textsOf(fields: Fields): Record<string, string> {
  const given = Object.entries(fields).filter(([, value]) => value !== undefined);
  return Object.fromEntries(given.map(([name, value]) => [name, String(value)]));
}

/** What the server signs for one upload. */
export type UploadSignature = Record<
  "policy" | "x_oss_signature_version" | "x_oss_credential" | "x_oss_date" | "signature" | "security_token",
  string
>;

/** The storage wants the fields in this order. `key` is the path that the file gets. */
export function uploadForm(key: string, signed: UploadSignature): Record<string, string> {
  return {
    key,
    policy: signed.policy,
    "x-oss-signature-version": signed.x_oss_signature_version,
    "x-oss-credential": signed.x_oss_credential,
    "x-oss-date": signed.x_oss_date,
    "x-oss-signature": signed.signature,
    "x-oss-security-token": signed.security_token,
    success_action_status: "200",
  };
}
