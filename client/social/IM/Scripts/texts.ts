import { ServerDate, serverDay, serverNow } from "client/Scripts/Service/serverTime";
import { DateUtil } from "client/Scripts/Utils/DateUtil";

const MINUTE_MS = 60_000;

/** The time in a conversation's row. It is empty for 0 and for a time beyond any date. */
export function relativeTime(timeMs: number, now = serverNow()): string {
  if (!timeMs || Number.isNaN(new ServerDate(timeMs).getDate())) return "";
  const minutes = Math.floor((now - timeMs) / MINUTE_MS);
  if (minutes <= 3) return "刚刚";
  const daysAgo = serverDay(now) - serverDay(timeMs);
  if (!daysAgo && minutes < 60) return `${minutes}分钟前`;
  return DateUtil.formatDate(timeMs / 1000, ["HH:mm", "昨天HH:mm"][daysAgo] ?? "MM月DD日");
}

/** The time above a message. */
export function messageTime(timeMs: number): string {
  const isToday = serverDay(timeMs) === serverDay();
  return DateUtil.formatDate(timeMs / 1000, isToday ? "HH:mm" : "YYYY-MM-DD HH:mm:ss");
}

/** Who said what last; a muted conversation tells here how much is unread. */
export function previewOf(latest: {
  content: string;
  unReadNum: number;
  sendNick?: string;
  silent?: boolean;
}): string {
  const { content, unReadNum, sendNick, silent } = latest;
  const count = silent && unReadNum > 1 ? `[${unReadNum > 99 ? "99+" : unReadNum}条] ` : "";
  return count + (content && sendNick ? `${sendNick}: ${content}` : content);
}

/** Cuts a text to about that width, without measuring it. */
export function clipText(text: string, limit: number, fontSize: number): string {
  const widthOf = (character: string) => fontSize * (/[\u4e00-\u9fa5]/.test(character) ? 1.1 : 0.6);
  const characters = [...text];
  if (characters.reduce((sum, character) => sum + widthOf(character), 0) <= limit) return text;
  let kept = 0;
  for (let width = 0; width < limit - 2 * fontSize; kept++) width += widthOf(characters[kept]!);
  return `${characters.slice(0, kept).join("")}...`;
}
