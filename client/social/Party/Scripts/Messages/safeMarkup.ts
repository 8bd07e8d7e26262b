import { escapeText } from "engine";

/** Colours and styles without any attribute. */
const HARMLESS = /(<color=#[0-9a-f]{3,8}>|<\/color>|<\/?[biu]>)/i;

/** System lines quote what players wrote, so of their markup only that stays which can neither act nor load. */
export function safeMarkup(text: string): string {
  return text
    .split(HARMLESS)
    .map((part, index) => (index % 2 ? part : escapeText(part)))
    .join("");
}
