/*
 * Checks how the configuration is fetched, stored and kept through failures, then how activities,
 * dress ids and gifts are picked from it. The first test talks to a real test server and counts
 * the requests by watching `fetch`; its steps build on each other and must stay in order. The
 * others work on data made on the spot.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { DressType } from "client/Scripts/Service/Constant";
import { signInAtServer } from "client/testing";
import type { GameServer } from "server/index";
import type { ById, GiftConfig } from "./config/ConfigInfo";
import { giftList } from "./config/goods";
import { ConfigStore } from "./ConfigStore";

let server: GameServer;
/**
 * Without a replacement given, the spy lets calls through to the real `fetch` and merely records
 * them.
 */
const asked = vi.spyOn(globalThis, "fetch");

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  server = await signInAtServer();
});
beforeEach(() => {
  server.faults.clear();
  asked.mockClear();
});
afterAll(() => server.close());

/**
 * Reduced to the path, so that the server's address does not matter.
 */
const routes = () => asked.mock.calls.map(([url]) => new URL(String(url)).pathname);
const refuse = { refuse: { code: 500, msg: "忙" } };

test("the catalogue travels once, is kept, and is fetched whole again after a failure", async () => {
  server.faults.plan("*", refuse);
  await ConfigStore.updateConfigInfo();
  expect(ConfigStore.getGiftInfo(2001)).toBeUndefined();
  expect([ConfigStore.getTips(), ConfigStore.getActivity(), ConfigStore.getAvatarBoxList()]).toEqual([
    [],
    [],
    [],
  ]);

  server.faults.clear();
  // Deliberately not awaited: the second call has to arrive while this one is still running, and
  // it returns at once with nothing.
  const first = ConfigStore.updateConfigInfo();
  expect(await ConfigStore.updateConfigInfo(), "one at a time").toBeUndefined();
  await first;
  // One request from the refused round and one from the round after it; the overlapping call added
  // none.
  expect(routes().filter((route) => route === "/config/get_config")).toHaveLength(2);
  expect(ConfigStore.getGiftInfo(2001)?.name).toBe("玫瑰");
  expect(ConfigStore.getEmojiConfig(1)?.name).toBe("大笑");
  expect(ConfigStore.getSceneList().map(({ id }) => id)).toEqual([4005, 4004, 4003, 4002, 4001]);
  expect(ConfigStore.getTips().length).toBeGreaterThan(0);

  asked.mockClear();
  const known = StorageUtil.getItem(StorageType.ConfigInfo);
  await ConfigStore.updateConfigInfo();
  // Counts all the requests of one round, so a route added to or taken from `updateConfigInfo`
  // changes this number.
  expect(routes()).toHaveLength(10);
  expect(StorageUtil.getItem(StorageType.ConfigInfo)).toEqual(known);

  // Removes the stored catalogue while the store goes on running. The next round must write the
  // whole of it again.
  StorageUtil.removeItem(StorageType.ConfigInfo);
  await ConfigStore.updateConfigInfo();
  expect(StorageUtil.getItem(StorageType.ConfigInfo), "only its version was kept").toEqual(known);

  server.faults.plan("*", refuse);
  await ConfigStore.updateConfigInfo();
  expect(StorageUtil.getItem(StorageType.ConfigInfo), "offline").toEqual(known);
});

test("an expired activity goes alone, whatever its weight", () => {
  // In seconds, as `end_time` is.
  const now = Date.now() / 1000;
  const activity = [
    { weight: 1, end_time: now + 60, payment_platform: true, image: "", h5: "late" },
    { weight: 3, end_time: now - 60, payment_platform: true, image: "", h5: "over" },
    { weight: 2, end_time: now + 60, ad_platform: true, image: "", h5: "elsewhere" },
    { weight: 5, end_time: now + 60, payment_platform: true, image: "", h5: "first" },
  ];
  ConfigStore.init({ activity });
  // "over" has ended and "elsewhere" is not marked for the payment platform; the two left stand by
  // falling weight, 5 before 1.
  expect(ConfigStore.getActivity().map(({ h5 }) => h5)).toEqual(["first", "late"]);
});

test("an id tells the kind of dress", () => {
  // Round thousands such as 3000 belong to no kind, while 10999 and 14999 still do. 5001 shows
  // that a thousand may have no kind at all.
  const kinds = [3000, 3001, 4000, 4001, 5001, 10999, 14999, 15000].map((id) =>
    ConfigStore.getDressTypeById(id),
  );
  const { AvatarBox, Scene, Title, GameCard } = DressType;
  expect(kinds).toEqual([null, AvatarBox, null, Scene, null, Title, GameCard, null]);
});

test("the gift panel: affordable first, locked last, the week's gifts behind the first six", () => {
  // The defaults let a gift pass the platform filter, so a case states only what sets it apart.
  const gift = (id: number, price: number, more: Partial<GiftConfig> = {}) =>
    ({ id, price, access: 2, order: id, payment_platform: true, ...more }) as GiftConfig;
  const gifts: ById<GiftConfig> = Object.fromEntries(
    [
      gift(2070, 1),
      ...[1, 2, 3, 4, 5, 6, 7].map((id) => gift(id, 100 - id)),
      gift(20, 1, { shop_gift: true }),
      gift(21, 1, { shop_gift: true }),
      gift(22, 1, { payment_platform: false }),
    ].map((one) => [one.id, one]),
  );
  // Gifts 7 to 2 cost 93 to 98 and fill the first six places. Then comes 21, the one shop gift
  // named for the week, then 1 at 99. 2070 is cheapest but locked at level 2, so it goes last; 20
  // and 22 drop out.
  const list = giftList(gifts, 2, [21]);
  expect(list.map(({ id }) => id)).toEqual([7, 6, 5, 4, 3, 2, 21, 1, 2070]);
  expect(list.find(({ id }) => id === 21)?.tag).toBe("便利店");
  // At level 3 the lock is gone, and the price of 1 brings 2070 to the front.
  expect(giftList(gifts, 3, []).at(0)).toMatchObject({ id: 2070, locked: false, vip_level: 3 });
});
