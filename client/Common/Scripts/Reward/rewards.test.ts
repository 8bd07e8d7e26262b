/*
 * Checks reward cells, their previewer and the nickname styling in a running game, through the
 * texts, sounds and nodes that result. Each test starts a game of its own with `play`. The first
 * three open the previewer and inspect its cells, the third also rendering a cell directly, while
 * the last puts a bare name node into the scene.
 */
import { expect, test } from "vitest";
import { TaskState } from "client/Scripts/Service/Constant";
import { goods } from "server/economy/rewards";
import { play } from "testing";
import type { ActRewardItem } from "./ActRewardItem";

test("the previewer names and counts each kind, and sounds only for what was received", async () => {
  const game = await play();
  // Each reward stands beside the texts its cell must show, count before name. Strength and prop
  // card 999 expect a count alone.
  const cases = [
    [goods.coins(500), ["x500", "金币"]],
    [goods.giftCard(2001, 3), ["x3", "玫瑰礼物卡"]],
    [goods.avatarBox(3001, 7), ["x7天", "花环头像框"]],
    [goods.title(10902), ["永久", "拆弹专家称号"]],
    [goods.strength(5), ["x5"]],
    [goods.propCard(999, 2), ["x2"]],
    [{ img: "Common|Texture/star", name: "心愿星", num: 1 }, ["x1", "心愿星"]],
  ] as const;
  const heard = () =>
    game.device.sounds.filter((sound) => JSON.stringify(sound).includes("act_get_reward")).length;
  await game.open("ActRewardPreviewer", { rewardArray: cases.map(([reward]) => reward) });
  expect(game.texts("ActRewardPreviewer")).toEqual([
    "奖励预览",
    ...cases.flatMap(([, texts]) => texts),
    "我知道了",
  ]);
  await game.tap("我知道了");
  // Opened without a taskState, the view falls back to UNFINISHED, which plays no sound.
  expect(heard()).toBe(0);

  await game.open("ActRewardPreviewer", { rewardArray: [goods.diamonds(1)], taskState: TaskState.FINISHED });
  expect(game.texts("ActRewardPreviewer")).toEqual(["恭喜获得", "x1", "钻石", "开心收下"]);
  await game.until(() => heard() === 1);
});

test("a title, a frame and a ring that are only animated have an icon", async () => {
  const game = await play();
  const { ConfigStore } = await import("client/Scripts/Store/ConfigStore");
  const rewards = [goods.title(10001), goods.avatarBox(3009), goods.ring(2)];
  // The entries must change before the previewer opens, because rewardIcon chooses between picture
  // and animation while a cell renders.
  for (const { id } of rewards)
    Object.assign(ConfigStore.getDressConfig(id) ?? ConfigStore.getRingConfig(id)!, {
      pic: "",
      store_pic: "",
    });
  await game.open("ActRewardPreviewer", { rewardArray: rewards });
  await game.settle();
  const cells = game.findAll("reward").map((cell) => cell.get<ActRewardItem>("ActRewardItem"));
  expect(cells.map((cell) => cell?.rewardNode?.name)).toEqual(["Title", "animation", "animation"]);
});

test("a cell shows one icon: the latest reward's, kept while only the count changes, and none of its original", async () => {
  const game = await play();
  await game.open("ActRewardPreviewer", { rewardArray: [goods.coins(350)] });
  const cell = game.component<ActRewardItem>("ActRewardItem");
  const icons = (of: ActRewardItem) => of.rewardShower!.children.map(({ name }) => name);
  const first = cell.rewardNode;
  // Only the count differs, so `render` rewrites the label and returns before drawing; the same
  // node must remain.
  await game.finish(cell.render(goods.coins(5)));
  expect([cell.rewardNode === first, cell.rewardNum!.text]).toEqual([true, "x5"]);

  // The second render starts while the first is still pending, so the ring's icon must be dropped
  // when it arrives late.
  await game.finish(Promise.all([cell.render(goods.ring(2)), cell.render(goods.giftCard(2001))]));
  expect([icons(cell), cell.rewardName!.text, cell.rewardShower!.scale]).toEqual([
    ["picture"],
    "玫瑰礼物卡",
    1,
  ]);

  // The copy takes over `rewardNode`, which lets its first render remove the copied picture
  // without touching the original's.
  const copy = game.engine.copyNode(cell.node).get<ActRewardItem>("ActRewardItem")!;
  await game.finish(copy.render(goods.title(10001)));
  expect([icons(copy), icons(cell)]).toEqual([["Title"], ["picture"]]);
});

test("a name takes the look of its level, and loses it again", async () => {
  const game = await play();
  const { VipNickName } = await import("client/Scripts/Component/VipNickName");
  const node = new game.engine.Node();
  node.color = 0x333333;
  const name = node.add(VipNickName);
  const label = node.get(game.engine.Label)!;
  game.engine.stage.scene!.append(node);
  const looks = [];
  // The levels descend on one label, so each step must also take away what the level before it had
  // set.
  for (const level of [8, 6, 4, 2, 1]) {
    name.setNickName("变色的昵称", level);
    await game.advance(200);
    looks.push([label.fill?.address.slice(-2), label.bandAt > 0, !!node.find("mask")?.active]);
  }
  expect(looks).toEqual([
    ["v8", true, true],
    ["v6", true, true],
    ["v4", true, false],
    ["v2", false, false],
    [undefined, false, false],
  ]);
});
