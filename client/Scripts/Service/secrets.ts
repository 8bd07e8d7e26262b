/** `code` is the host's one-time login code. */
const secretFields = new Set(["sid_new", "code", "anonymous_code", "captcha", "id_card_no"]);

/** The whole answer of these routes is secret. */
const secretAnswer = /(login|choose_account|_sid|_sig|_sign|_token)$/;

/** A request's fields as the log may show them. */
export function withoutSecrets(fields: Iterable<[string, string]>): Record<string, string> {
  return Object.fromEntries([...fields].filter(([name]) => !secretFields.has(name)));
}

/** An answer as the log may show it. */
export function withoutTokens(url: string, answer: Record<string, unknown>): string {
  return JSON.stringify(secretAnswer.test(url) ? { ...answer, data: undefined } : answer);
}
