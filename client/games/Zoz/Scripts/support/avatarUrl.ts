/** Earlier versions cannot show WebP. */
const FIRST_IOS_WITH_WEBP = 14;

/** The address under which the picture storage hands an avatar out at 100 by 100, and the picture's kind. */
export function processAvatarUrl(url: string, userAgent: string): [url: string, kind: string] {
  if (!url) return ["", ""];
  const [path = "", query] = url.split("?");
  const field = (name: string) => new RegExp(`(?:^|&)${name}=([^&]*)`).exec(query ?? "")?.[1];
  const kind = /\.(\w+)$/.exec(path)?.[1]?.toLowerCase() ?? (field("is_gif") ? "gif" : "png");
  const isSquare = (Number(field("w")) || 1) === (Number(field("h")) || 1);
  const resize = `x-oss-process=image/resize,${isSquare ? "m_fixed" : "m_fill"},h_100,w_100`;
  const small = `${url}${query === undefined ? "?" : "&"}${resize}`;
  const iosVersion = Number(/(?:iPhone|iPad|iPod).*? OS (\d+)/.exec(userAgent)?.[1]);
  return kind === "webp" && iosVersion < FIRST_IOS_WITH_WEBP ? [`${small}/format,png`, "png"] : [small, kind];
}
