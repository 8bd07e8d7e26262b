/*
 * Turns a link from customer service into a call of the view opener that the game registers, and
 * the outcome into a reply. The link is split into a page and a query, the page is looked up among
 * the known views, and the decoded fields go along as parameters. The opener is shared module
 * state, so a well-formed link is answered with 501 until one has been registered.
 */
import { reply, type Reply } from "./reply";

type Fields = Readonly<Record<string, string>>;

/** Opens a view; 0, or why it did not open. A profile takes a uid, and the others the link's fields as they are. */
export type OpenPage = (view: "Backpack" | "Store" | "Profile", params?: number | Fields) => Promise<number>;

const ADDRESS = /^nubixdeeplink:\/\/([a-z_]+)\/?(?:\?([^#\s]*))?$/;
const views = { my_packet: "Backpack", shop: "Store", user_info: "Profile" } as const;
const unsafeNames = new Set(["__proto__", "constructor", "prototype"]);

const outcomes: Record<number, string> = { 0: "ok", 401: "未登录", 501: "游戏页面尚未就绪" };
const FAILED = "跳转参数无效或页面打开失败";

let openPage: OpenPage | null = null;

export function usePages(open: OpenPage): void {
  openPage = open;
}

/** Follows a link from customer service into the game. */
export async function openLink(url: unknown): Promise<Reply> {
  // Without a match the empty array leaves `page` undefined, which leads to the 400 below.
  const [, page, query = ""] = (typeof url === "string" && ADDRESS.exec(url)) || [];
  if (!page) return reply(400, "url 必须为有效的 nubixdeeplink 地址");
  // The pattern also lets a page such as "constructor" through, which a plain lookup would find on
  // the prototype.
  const view = Object.hasOwn(views, page) ? views[page as keyof typeof views] : null;
  try {
    const fields = fieldsOf(query);
    const { uid = "" } = fields;
    if (view === "Profile" && !(/^\d+$/.test(uid) && Number(uid) > 0)) return reply(400, "用户 ID 无效");
    if (!view || !openPage) return reply(501, "当前客户端不支持该跳转或游戏页面尚未就绪");
    const others = Object.keys(fields).length ? fields : undefined;
    const code = await openPage(view, view === "Profile" ? Number(uid) : others);
    return reply(code, outcomes[code] ?? "打开页面失败");
  } catch (error) {
    const isMalformed = error instanceof URIError;
    if (!isMalformed) console.error("[CustomerService]", url, error);
    return reply(isMalformed ? 400 : 500, FAILED);
  }
}

function fieldsOf(query: string): Fields {
  const pairs = query.split("&").filter(Boolean);
  const fields = pairs.map((pair) => {
    // "a=b=c" gives the name "a" and the value "b=c"; a pair without "=" gets an empty value. A
    // malformed percent sequence throws a URIError, which `openLink` answers with 400.
    const end = pair.includes("=") ? pair.indexOf("=") : pair.length;
    return [decodeURIComponent(pair.slice(0, end)), decodeURIComponent(pair.slice(end + 1))] as const;
  });
  // Names are checked after decoding, so a percent-encoded spelling is dropped too. Of duplicate
  // names the last one wins.
  return Object.fromEntries(fields.filter(([name]) => !unsafeNames.has(name)));
}
