/*
 * Draws the badges and entry buttons of the gift packs from the shared art kit.
 */
import type { ServedPictures } from "server/content/drawings";
import * as kit from "tools/art/kit";

const { at, icon, room, stack, words } = kit;

export const pictures: ServedPictures = {
  "packs/best.png": stack(kit.ribbon("yellow", 250, 68), at(0, -7, words("镇店之宝", 28))),
  "packs/no_ads.png": stack(room(160, 160), icon("prohibited", 156), words("广告", 50, "#ffe9a0")),
  "packs/entry.png": entry("blue", "wrapped-gift", "每周礼包"),
  "packs/entry_limited.png": entry("purple", "shopping-bags", "限定礼包"),
};

/**
 * Both buttons share this layout, with the icon shifted to -20 and the label to 60, so a change
 * here alters both.
 */
function entry(color: kit.Color, mark: string, label: string): kit.Picture {
  return stack(kit.disc(color, 224), at(0, -20, icon(mark, 132)), at(0, 60, words(label, 42)));
}
