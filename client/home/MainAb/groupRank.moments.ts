/*
 * Stages a weekly group and walks through its pages, from the banners to the result of a finished
 * week. Most moments come from `ranked`, which sets the date, the player's tier and the group
 * before the given steps run.
 */
import { League } from "server/features/weeklyGroups/league";
import { stageGroup } from "server/features/weeklyGroups/testing";
import { moments, type Moment } from "testing/moments";

/**
 * Makes a moment from a rank and the steps to run. The default tier is the one whose button reads
 * 黄金 in the steps below.
 */
const ranked = (rank: number, run: Moment["run"], tier = { mmr: 2, star_num: 0 }): Moment => ({
  date: "2026-03-08T15:00",
  prepare(world, { uid }) {
    // `level: 1` comes after the spread, so it wins over a level in `tier`.
    world.players.set(uid, { group_mmr: { ...tier, level: 1 } });
    const group = stageGroup(world, uid, rank);
    // A lead that lasts through the last day of the week.
    if (rank === 1) group.add(uid, 9000);
  },
  run,
});

/**
 * The week has to end first: the later steps confirm what that brings up, then wait for the result
 * to play.
 */
const endWeek: Moment["run"] = async (game) => {
  game.world.calendar.endWeek();
  await game.advance(500);
  await game.tap("确定");
  await game.advance(2000);
};

/**
 * The rank decides the outcome shown: 1 leads to a star more, 28 to a tier less.
 */
export default moments({
  "group banners": ranked(9, async (game, picture) => {
    await picture("home");
    await game.tap("ModeZado");
    await picture("mode");
  }),
  GroupRankInfoAlert: ranked(9, async (game) => {
    await game.tap("黄金");
    await game.until("段位说明与奖励");
  }),
  GroupRankAlert: ranked(9, async (game) => {
    await game.tap("黄金");
    await game.tap("我知道了");
    await game.advance(40_000);
  }),
  GroupChat: ranked(9, async (game) => {
    // The same way in as in GroupRankAlert, carried on into the chat.
    await game.tap("黄金");
    await game.tap("我知道了");
    await game.advance(40_000);
    await game.tap("小组聊天");
    await game.type("writing/box", "我来啦，这周冲前三！");
    await game.tap("发送");
    await game.tap("@");
    await game.tap("members/standing");
  }),
  AtList: ranked(9, (game) =>
    game.open(
      "AtList",
      game.world
        .part(League)
        .of(game.uid)!
        .members.map((member) => ({ ...game.world.players.get(member.uid), ...member })),
    ),
  ),
  GroupRankUp: ranked(9, async (game) => {
    game.world.part(League).win(game.uid, 500);
    await game.advance(1800);
  }),
  // Not made by `ranked`, so no date, tier or group is set here.
  async GroupRankLastWeekAlert(game) {
    await game.tap("白银");
    await game.advance(1500);
  },
  "GroupRankResultAlert a star more": ranked(1, endWeek, { mmr: 6, star_num: 2 }),
  "GroupRankResultAlert a tier less": ranked(28, endWeek),
});
