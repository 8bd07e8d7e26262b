/*
 * Scripted visits to the gift panel and the dialogs around it, with pictures taken on the way.
 * Most start from openPanel, and the taps follow the path a player takes through tabs and menus.
 */
import type { Game } from "testing";
import { moments } from "testing/moments";

/**
 * Opens the panel with three receivers from the world. The first is passed as userInfo and also
 * heads the list; each is cut down to uid, nickname and avatar.
 */
async function openPanel(game: Game): Promise<void> {
  const people = [40_000_001, 40_000_002, 40_000_003].map((uid) => game.world.players.get(uid));
  const [userInfo, ...others] = people.map(({ uid, nickname, avatar }) => ({ uid, nickname, avatar }));
  await game.open("GiftPanel", { userInfo: userInfo!, userInfoList: [userInfo!, ...others] });
}

export default moments({
  async GiftPanel(game, picture) {
    await openPanel(game);
    await picture("first");
    await game.tap("便利店");
    await game.tap("amount/button");
    await picture("weekly");
    await game.tap("x 10");
    await game.tap("背包", { in: "GiftPanel" });
    await game.tap("receiver/button");
    await picture("backpack");
  },
  async "GiftPanel locked"(game) {
    await openPanel(game);
    // Drags the shelves to the left until V7 comes into view, which is the only thing that ends
    // the loop.
    while (!game.shows("V7")) await game.drag("shelves", { by: { x: -500 } });
    await game.tap("V7");
  },
  async "gift sent"(game) {
    await openPanel(game);
    await game.tap("赠送");
  },
  GiftDanmuAlert: (game) => game.open("GiftDanmuAlert", { inputCallback() {} }),
  async GiftWeeklyRule(game) {
    await openPanel(game);
    await game.tap("便利店");
    await game.tap("weeklyNote/rule");
  },
  async GiftRankAlert(game, picture) {
    await game.open("GiftRankAlert", { uid: game.uid, tab: 1 });
    await picture("guardians");
    await game.tap("礼物墙");
    await picture("wall");
    await game.tap("我收到的");
    await picture("received");
  },
});
