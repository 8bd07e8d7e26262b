import { toBase64 } from "engine";
import type { Label } from "engine";
import { CardTipText, type CardType } from "client/Scripts/Service/Constant";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { hasLoaded, services } from "client/FirstScene/scripts/services";
import { Settings } from "client/FirstScene/scripts/Settings";
import { parseAnswer } from "client/Scripts/Utils/JSLang";

interface CodePoint {
  /** 1 for what stands in half a Chinese character's width, else 2. */
  width: number;
  /** The index after its last code unit. */
  end: number;
}

/** A variation selector has no width and no place of its own to cut at. */
function codePoints(text: string): CodePoint[] {
  const points: CodePoint[] = [];
  let end = 0;
  for (const character of text) {
    end += character.length;
    if (character !== "\uFE0F") points.push({ width: character.codePointAt(0)! < 0x80 ? 1 : 2, end });
  }
  return points;
}

/** Cuts a text to `n` wide characters; the suffix takes the place of the last one that fitted. */
export function strClamp(text: string | null | undefined, n: number, suffix = "..."): string {
  const trimmed = (text ?? "").replace(/^(?:\s|&nbsp)+|(?:\s|&nbsp)+$/g, "");
  const points = codePoints(trimmed);
  let room = Math.max(2, n) * 2;
  const fitting = points.findIndex((point) => (room -= point.width) < 0);
  if (fitting < 0) return trimmed;
  const kept = suffix ? fitting - 1 : fitting;
  return trimmed.slice(0, points[kept - 1]?.end ?? 0) + suffix;
}

/** At most `length` characters, the mark of the cut included. */
export function truncateString(text: string, length: number): string {
  const points = codePoints(text);
  return points.length > length ? `${text.slice(0, points[length - 2]?.end ?? 0)}…` : text;
}

/** Lines of at most about `n` wide characters. */
export function strBreak(text: string | null | undefined, n: number): string[] {
  if (!text) return [];
  if (text.includes("\n")) return text.split("\n").flatMap((piece) => strBreak(piece, n));
  const lines: string[] = [];
  const points = codePoints(text);
  let width = 0;
  let from = 0;
  for (const [index, point] of points.entries()) {
    width += point.width;
    if (width < 2 * n - 1 && index < points.length - 1) continue;
    lines.push(text.slice(from, point.end));
    from = point.end;
    width = 0;
  }
  return lines;
}

/** The lines in which a label would show a text at that width; breaks in the text stay. */
export function safeStrBreak(text: string, maxWidth: number, label: Label | null | undefined): string[] {
  return label?.linesOf(text, maxWidth) ?? [];
}

/** Blanks out what the server's chat does not take, emoji among it. */
export function filterString(text: string): string {
  return text.replace(/[^\w\s^\u4e00-\u9fa5\u3000-\u303f\uff00-\uffef]/g, " ");
}

/** Text that is no JSON becomes `{message: text}`; broken JSON becomes an empty object, with a report. */
export function jsonParse(text: string, source = ""): Record<string, unknown> {
  if (!text || !/[{[]/.test(text)) return { message: text };
  try {
    return parseAnswer(text) as Record<string, unknown>;
  } catch (error) {
    const uid = hasLoaded("account") ? services.account.getUid() : 0;
    const lines = [
      `版本：${Settings.clientVersion}`,
      `用户：${uid}`,
      `错误栈：${String(error)}`,
      `来源：${source}`,
      `数据：${text}`,
    ];
    const content = `${DisplayNames.product}:${lines.map((line) => `\n          \n${line}`).join("")}`;
    console.log({ msgtype: "text", text: { content } });
    return {};
  }
}

export function getCardTip(cardType: CardType): string | undefined {
  return CardTipText[cardType];
}

export function formatCoin(n: number): string {
  return String(n);
}

/** "+5", "-5", and "-0" for nothing gained. */
export function signedNumber(n: number): string {
  if (n > 0) return `+${n}`;
  return n < 0 ? String(n) : "-0";
}

export function arrayBufferToBase64(bytes: ArrayBuffer): string {
  return toBase64(new Uint8Array(bytes));
}
