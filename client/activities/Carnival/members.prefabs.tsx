/*
 * Makes the prefabs of six festivals from one table. `prefabOf` looks up the festival by its theme
 * and uses the end of the path to choose between the rules, the reward popup and the page. Prices
 * in the labels come from `packs`, which the purchase reads too.
 */
import type { Prefab } from "engine";
import { rewardPopup, rulePopup } from "client/activities/Activity/Blocks/popups";
import { carnival, type CarnivalMember } from "./Blocks/track";
import { packs } from "./Scripts/packs";
import { carnivalRules } from "./Scripts/rules";

/**
 * Leaves out what `prefabOf` derives from the festival's key, so that a row cannot disagree with
 * its own name.
 */
interface Row extends Omit<CarnivalMember, "theme" | "rulePopup" | "rewardPopup"> {
  rules: string[];
}

/** One row makes a festival's page and its rules; posters.art.ts has its pictures. */
const festivals = {
  ActLoveCarnival: {
    rules: carnivalRules("豪华礼包", []),
    pack: packs.qixi,
    offer: `豪华礼包（${packs.qixi.yuan}元）`,
    frameColors: [0xffc26c, 0xff9940],
  },
  ActNationalCarnival: {
    rules: carnivalRules(),
    pack: packs.national,
    offer: `豪华礼包（${packs.national.yuan}元）`,
    frameColors: [0xff8c78, 0xe75a42],
  },
  ActHalloweenCarnival: {
    rules: carnivalRules("鬼混礼包"),
    pack: packs.halloween,
    offer: `购买礼包(${packs.halloween.yuan}元)`,
    frameColors: [0xff8c78, 0xe75a42],
  },
  ActWinterCarnival: {
    rules: carnivalRules(),
    pack: packs.winter,
    offer: `购买礼包(${packs.winter.yuan}元)`,
    frameColors: [0xf56381, 0xe74263],
  },
  ActNewYearCarnival: {
    rules: carnivalRules(),
    pack: packs.newYear,
    offer: `购买礼包(${packs.newYear.yuan}元)`,
    frameColors: [0xf58ba1, 0xe74263],
    cursorColors: [0xf58ba1, 0xff7c66],
    cursor2Colors: [0xf74268, 0xc54e3a],
    showsEnd: true,
  },
  ActLunarYearCarnival: {
    rules: carnivalRules(),
    pack: packs.lunarYear,
    offer: `购买礼包(${packs.lunarYear.yuan}元)`,
    frameColors: [0xd3975c, 0xff8c3a],
    cursorColors: [0xf6a75a, 0xfea72b],
    cursor2Colors: [0xd3975c, 0xff8c3a],
    hasRims: true,
    showsEnd: true,
  },
} satisfies Record<string, Row>;

/**
 * For `ActLoveCarnival`, a path ending in `RulePopup` gives its rules and one ending in
 * `RewardPopup` its reward popup. Every other path gives the page, which opens the two by the
 * names built here.
 */
export default function prefabOf(theme: keyof typeof festivals, path: string): Prefab {
  // `rules` is taken out because the page has no use for it.
  const { rules, ...page }: Row = festivals[theme];
  if (path.endsWith("RulePopup")) return rulePopup(theme, rules);
  if (path.endsWith("RewardPopup")) return rewardPopup(theme);
  return carnival({ ...page, theme, rulePopup: `${theme}RulePopup`, rewardPopup: `${theme}RewardPopup` });
}
