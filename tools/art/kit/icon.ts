import { createRequire } from "node:module";
import { picture, resized, type Picture } from "../picture";
import { animals } from "./heads";
import { outlined } from "./shapes";

interface IconSet {
  icons: Record<string, { body: string }>;
  aliases?: Record<string, { parent: string }>;
}

const require = createRequire(import.meta.url);

/**
 * An emoji by its name in the Fluent set, as "cat" or "wrapped-gift", with the dark line around it.
 * The heads of animals are the game's own.
 */
export function icon(name: string, size = 64, line = Math.max(2, size / 26)): Picture {
  const own = animals[name];
  if (own) return resized(size, own);
  const { icons, aliases } = require("@iconify-json/fluent-emoji-flat/icons.json") as IconSet;
  const body = icons[aliases?.[name]?.parent ?? name]?.body;
  if (!body) throw new Error(`There is no icon "${name}"`);
  const scale = (size - line * 2) / 30;
  const place = `translate(${size / 2} ${size / 2}) scale(${scale}) translate(-16 -16)`;
  return picture(size, size, `<g transform="${place}">${line > 0 ? outlined(body, line / scale) : body}</g>`);
}
