/*
 * Sets up named moments of the VIP screens: where a moment has a prepare, it writes the player's
 * VIP state into the world, and run opens the screen.
 */
import { moments, type Moment } from "testing/moments";

const vip =
  (vip_level: number, period_diam: number, short_uid = 0): Moment["prepare"] =>
  (world, { uid }) =>
    world.players.set(uid, { vip_level, period_diam, short_uid });

const popups = [
  "VipBaseExplain",
  "VipNameplatePreview",
  "VipChatBubblePreview",
  "VipNicknamePreview",
  "VipCountDownPreview",
  "VipGiftPreview",
  "VipEnterEffectPreview",
  "VipShuffleFreePreview",
  "VipNameplatePlusPreview",
  "VipUidPreview",
  "VipAvatarPreview",
  "VipTitlePreview",
  "VipRebatePreview",
] as const;

/**
 * The spread comes last, so a popup whose name equalled one of the keys above would replace that
 * entry and lose its prepared player.
 */
export default moments({
  Vip: { prepare: vip(0, 2000), run: (game) => game.open("Vip") },
  "Vip V7": { prepare: vip(7, 20_000), run: (game) => game.open("Vip") },
  VipPlusExplain: { prepare: vip(5, 7000), run: (game) => game.open("VipPlusExplain") },
  "VipUidPreview set": { prepare: vip(6, 20_000, 2468), run: (game) => game.open("VipUidPreview") },
  VipUidChoose: {
    prepare: vip(6, 20_000),
    async run(game) {
      await game.open("VipUidChoose");
      await game.tap("offer", { nth: 4 });
    },
  },
  ...Object.fromEntries(popups.map((name): [string, Moment] => [name, { run: (game) => game.open(name) }])),
});
