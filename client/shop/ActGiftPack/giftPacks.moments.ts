/*
 * Plays the game up to the state in which each gift pack screen is wanted, one entry per screen.
 */
import type { Game } from "testing";
import { moments } from "testing/moments";
import { choose } from "./Scripts/testing";

/**
 * Each option fills the next empty position, and the preview is left open at the end.
 */
async function buyFirst(game: Game, price: string, ...options: string[]): Promise<void> {
  await game.open("ActGiftPackView");
  for (const option of options) await choose(game, option);
  await game.tap(price);
  await game.until("开心收下");
}

/**
 * The option is tapped but not confirmed, so the dialog stays open with a choice marked.
 */
async function openOptions(game: Game): Promise<void> {
  await game.open("ActGiftPackView");
  await game.tap("slots/slot/empty", { nth: 0 });
  await game.tap("花束礼物卡");
}

const season = "qixi";

export default moments({
  "ActGiftPackView limited": { season, run: (game) => game.open("ActGiftPackView") },
  async "ActGiftPackView weekly"(game) {
    await buyFirst(game, "6元", "金币");
    await game.tap("开心收下");
    await choose(game, "甜心蝴蝶结头像框");
  },
  ActGiftPackRewardOptions: openOptions,
  ActGiftPackRewardOptionsLimit: { season, run: openOptions },
  ActGiftPackPreview: (game) => buyFirst(game, "6元", "金币"),
  ActGiftPackPreviewLimit: { season, run: (game) => buyFirst(game, "12元", "金币", "麦霸称号") },
});
