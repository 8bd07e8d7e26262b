/*
 * Lists the moments to be pictured from the six pages for pairs and their popups. An entry rests
 * on `pageMoment`, which takes the member, a step that prepares the game, and the taps that lead
 * to what is to be seen. `alone` prepares nothing and `paired` brings the pair half way; `then`
 * and `middle` wrap such a moment and go one step further once its own run is over.
 */
import { pageMoment, type Member } from "client/activities/Activity/testing";
import { Partners } from "server/features/activities/mechanics";
import { Friends } from "server/features/friends/friends";
import type { Game } from "testing";
import { moments } from "testing/moments";
import { getHalfWay, teamUps } from "./testing";

const { heartbeat, playPairs, walk, travel, music, lunar } = teamUps;

const alone = (member: Member, ...taps: string[]) => pageMoment(member, () => {}, ...taps);
/**
 * The walk gets 180 points and the others 1100, on top of what the games and the ring in
 * `getHalfWay` bring.
 */
const paired = (member: Member, ...taps: string[]) =>
  pageMoment(member, (game) => getHalfWay(member, game, member === walk ? 180 : 1100), ...taps);

/** Goes on in the popup that `before` has opened. */
function then(before: ReturnType<typeof pageMoment>, target: string): ReturnType<typeof pageMoment> {
  return {
    ...before,
    // The taps of `before` belong to its own run, so awaiting that first means that `target` is
    // looked for in the popup they have opened.
    async run(game, picture) {
      await before.run(game, picture);
      await game.tap(target);
    },
  };
}

/** The page of a pair, scrolled down by so many pixels. */
function middle(member: Member, down: number, ...taps: string[]): ReturnType<typeof pageMoment> {
  const page = paired(member, ...taps);
  return {
    ...page,
    // Scrolling comes after the taps, so that with `toggle2` it is the second tab that moves.
    // Settling lets the page come to rest at its new place before the run ends.
    async run(game, picture) {
      await page.run(game, picture);
      const view = game.find(`${member.bundle}/scroll`).get(game.engine.ScrollView)!;
      view.scrollTo({ y: down });
      await game.settle();
    },
  };
}

/**
 * Each inviter counts the player among his friends before he invites him. Two of them give the
 * list more than one row.
 */
function beInvited({ world, uid }: Game): void {
  for (const inviter of [10_000_002, 10_000_003]) {
    world.part(Friends).of(inviter).friends.add(uid);
    world.part(Partners).invite(inviter, uid);
  }
}

/**
 * The first block makes three entries for each member, such as `ActPage ActHeartbeat alone`,
 * `ActPage ActHeartbeat paired` and `ActHeartbeatRulePopup`; for the walk and the lunar year the
 * last ends in `Rule`. The second block adds the other tab for all but the walk. An equal key
 * further down would replace an earlier entry without a word, so each needs a name of its own.
 */
export default moments({
  ...Object.fromEntries(
    Object.values(teamUps).flatMap((member) => [
      [`ActPage ${member.bundle} alone`, alone(member)],
      [`ActPage ${member.bundle} paired`, { ...paired(member), toEnd: true }],
      [
        `${member.bundle}${member === walk || member === lunar ? "Rule" : "RulePopup"}`,
        alone(member, "rule"),
      ],
    ]),
  ),
  ...Object.fromEntries(
    [heartbeat, playPairs, travel, music, lunar].map((member) => [
      `ActPage ${member.bundle} second tab`,
      { ...paired(member, "toggle2"), toEnd: true },
    ]),
  ),

  "ActPage travel route": middle(travel, 1260),
  "ActPage pairs' podium": middle(lunar, 700, "toggle2"),
  "ActPage walk events": middle(walk, 1000),
  "ActPage draw machine": middle(playPairs, 800),
  "ActPage ball machine": middle(music, 500),

  ActHeartbeatRewardPopup: paired(heartbeat, "点击领取"),
  ActHeartbeatDetailsPopup: paired(heartbeat, "心动值明细"),

  ActPlayPairsRewardPopup: paired(playPairs, "toggle2", "milestone"),
  ActPlayPairsExchangePopup: paired(playPairs, "100积分兑换"),
  ActPlayPairsInvitePopup: paired(playPairs, "toggle2", "我的邀请"),
  ActPlayPairsInteralDetailsPopup: alone(playPairs, "积分明细"),

  ActLoveWalkTaskList: paired(walk, "获取信物"),
  ActLoveWalkRewardPreview: paired(walk, "event2/state"),
  "ActLoveWalkRewardPreview of an event ahead": alone(walk, "event7/reward"),
  ActLoveWalkRewardRecords: paired(walk, "信物明细"),

  ActNationalTravelInviteListPopup: alone(travel, "邀请组队"),
  ActNationalTravelInviteSuccPopup: then(alone(travel, "邀请组队"), "list/invite"),
  ActNationalTravelBeinvitePopup: pageMoment(travel, beInvited, "邀请信息"),
  ActNationalTravelDisbindPopup: paired(travel, "解除组队"),
  ActNationalTravelScoreDetailsPopup: paired(travel, "游玩值明细"),
  ActNationalTravelAddScorePopup: paired(travel, "增加游玩值"),
  ActNationalTravelRewardPopup: paired(travel, "领取奖励"),

  ActNewYearMusicTaskPopup: paired(music, "新年任务"),
  ActNewYearMusicRewardDetailsPopup: alone(music, "奖励详情"),
  ActNewYearMusicRewardPopup: paired(music, "领取奖励"),
  ActNewYearMusicAddMusicPopup: paired(music, "toggle2", "增加音符"),
  ActNewYearMusicMusicDetailsPopup: paired(music, "toggle2", "音符明细"),

  ActLunarYearLoveRewardPreview: paired(lunar, "box1/state"),
  ActLunarYearLoveBoxPreview: paired(lunar, "mark3", "box2/state"),
  ActLunarYearLoveScoreRule: paired(lunar, "增加心动值"),
  ActLunarYearLoveScoreLog: paired(lunar, "心动值明细"),
});
