/*
 * Scripted visits to the store's pages and dialogs, driven by the same taps a player would make.
 * An entry is a function that moves the game, or an object whose run does so after prepare has
 * changed the server's world or host has replaced a platform call. picture(name) takes a state in
 * the middle of a visit; an entry that never calls it ends with its screen left open.
 */
import { MonthlyCardType } from "client/Scripts/Service/Constant";
import { Wardrobes } from "server/economy";
import { Customers, Rebate } from "server/features/orders/account";
import { moments } from "testing/moments";

export default moments({
  async Store(game, picture) {
    await game.open("Store", { tab: "Resource" });
    await picture("diamonds");
    // The diamonds were pictured above without a tap. Here the first word of a pair is the node to
    // tap, the second the picture's name.
    for (const [target, name] of [
      ["subTab1", "coins"],
      ["tabs/Ring", "rings"],
      ["tabs/Prop", "props"],
      ["tabs/Team", "team"],
    ] as const) {
      await game.tap(target);
      await picture(name);
    }
  },
  "Store regular": {
    prepare(world, { uid }) {
      world.players.set(uid, { vip_level: 5 });
      // Object.assign changes the shared part in place, so fields other than these two keep their
      // values.
      Object.assign(world.part(Rebate), { rate: 0.2, times: 20 });
      const customer = world.part(Customers).of(uid);
      customer.yuanPaid = 88;
      // Counted from the world's own calendar, so the card has 20 days left on whatever day this
      // runs.
      customer.cards[MonthlyCardType.Supreme].endDay = world.calendar.today + 20;
    },
    async run(game, picture) {
      await game.open("Store");
      await picture("rebates");
      await game.tap("monthlyCard");
      await picture("card");
    },
  },
  "Store dress": {
    prepare: (world, { uid }) => world.part(Wardrobes).of(uid).addFragments(3009, 7, 20),
    async run(game, picture) {
      await game.open("Store", { tab: "Dress" });
      // entries() numbers the names, so shelf0 gives "frames" and shelf6 "countdowns". The names
      // must stay in the order of the shelves.
      for (const [index, name] of [
        "frames",
        "titles",
        "scenes",
        "cards",
        "bubbles",
        "entrances",
        "countdowns",
      ].entries()) {
        await game.tap(`shelf${index}`);
        await picture(name);
      }
    },
  },
  async "dress group"(game) {
    const { bundles, hold, PrefabAsset, Widget } = game.engine;
    const { DressGroup } = await import("./Scripts/Store/DressGroup");
    await game.open("Store", { tab: "Dress" });
    const asset = await game.finish(
      bundles.load("Find").then((find) => find.load("Prefab/Store/DressGroup", PrefabAsset)),
    );
    // No page has this block, so it takes the place of the store's list.
    const [group, list] = [asset.create(), game.find("dresses")];
    // Both nodes are hidden, not removed: the list stays in the tree, and its parent takes the
    // group below.
    list.active = game.find("heading").active = false;
    hold(group, asset);
    list.parent!.append(group);
    group.add(Widget).top = 70;
    // The first two ids get expire -1 and the other three 0, which is why the last line waits for
    // 2 of 5 owned.
    const groupInfo = [3003, 3004, 3005, 3006, 3009].map((id, index) => ({ id, expire: index < 2 ? -1 : 0 }));
    group.need(DressGroup).init({ groupInfo, title: "头像框" });
    await game.until("已拥有2/5");
  },
  StoreDialog: (game) => game.open("StoreDialog", { coinId: 105, coinNum: 25000 }),
  "DressDialog frame": (game) => game.open("DressDialog", { id: 3004 }),
  "DressDialog title": (game) => game.open("DressDialog", { id: 10908, expire: 1_900_000_000, in_use: true }),
  "DressDialog scene": (game) => game.open("DressDialog", { id: 4003 }),
  "DressDialog bubble": (game) => game.open("DressDialog", { id: 11005 }),
  "DressDialog entrance": (game) => game.open("DressDialog", { id: 12006 }),
  "DressDialog countdown": (game) => game.open("DressDialog", { id: 13004, expire: -1 }),
  RingItemPreview: (game) => game.open("RingItemPreview", { ringId: 3 }),
  MonthlyCardAlert: (game) => game.open("MonthlyCardAlert"),
  PayAlert: (game) => game.open("PayAlert", { goodsId: 1001, callback() {} }),
  "PayAlert waiting": {
    host: { requestPayment: () => new Promise(() => {}) },
    // The host's requestPayment returns a promise that never settles, so the tap leaves the dialog
    // waiting for the payment.
    async run(game) {
      await game.open("PayAlert", { goodsId: 1001, callback() {} });
      await game.tap("支付宝");
    },
  },
  TreasureAlert: (game) => game.open("TreasureAlert"),
  // The order matters: the box opens the chances, the price draws ten, and the last tap comes
  // after the final picture.
  async TreasurePreview(game, picture) {
    await game.open("TreasureAlert");
    await game.tap("幸运木箱");
    await picture("chances");
    await game.tap("draw10/price");
    await picture("drawn");
    await game.tap("收下");
  },
  KeyExchangeAlert: (game) => game.open("KeyExchangeAlert"),
  KeyWatchVideoAlert: (game) => game.open("KeyWatchVideoAlert"),
});
