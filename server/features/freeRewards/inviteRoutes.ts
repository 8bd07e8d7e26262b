/*
 * Pays players in invitation coins for sharing and for bringing people in, and lets them spend
 * these coins on a prize wheel. The listeners feed `InviteCoins`, the lottery route takes coins
 * out, and the amount spent makes the weekly ranking. At the end of the week the top places get
 * prizes and the spending starts again from zero, while unspent coins stay.
 */
import { RewardType } from "client/Scripts/Service/Enums";
import { INVITE_DRAW_PRICES, type InvitePrize, type Person } from "client/Scripts/Service/freeRewards";
import { BOTS, isBot } from "server/bots";
import { goods, grant } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { sendMail } from "server/features/mail/mailboxes";
import { Referrals } from "server/features/referrals/referrals";
import { pageOf } from "server/fields";
import { PerPlayer } from "server/perPlayer";
import { isNewcomer } from "server/players";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import { prizeAsGoods } from "./money";

const EARNED = { share: 1, oldFriend: 1, newPlayer: 2, firstGame: 2 };
const OLD_FRIENDS = 7;
const RANK_FRAME = 3023;

/**
 * A prize is a whole number between `least` and `most`, times `step`: a 7 on the coin row gives
 * 350 coins. The weights add up to 10, so coins have 6 chances in 10.
 */
const wheel = [
  { type: RewardType.Coin, name: "金币", least: 5, most: 16, step: 50, weight: 6 },
  { type: RewardType.Diamond, name: "钻石", least: 1, most: 8, step: 1, weight: 3 },
  { type: RewardType.Key, name: "钥匙", least: 6, most: 10, step: 1, weight: 1 },
];

const first = [goods.diamonds(40), goods.keys(25), goods.avatarBox(RANK_FRAME, 30)];
const second = [goods.coins(1500), goods.keys(15), goods.avatarBox(RANK_FRAME, 15)];
const fourth = [goods.coins(1000), goods.keys(10), goods.avatarBox(RANK_FRAME, 7)];
/**
 * Indexed by place, counted from 0: places 2 and 3 share one prize, as do 4 and 5. The length also
 * decides how many places are rewarded.
 */
const rankPrizes = [first, second, second, fourth, fourth];

interface Purse {
  left: number;
  earned: number;
  /** This week. */
  spent: number;
  /** What has been rewarded, and is not rewarded again. */
  causes: Set<string>;
}

/** The coins that invitations earn. */
export class InviteCoins extends PerPlayer<Purse> {
  protected create(uid: number): Purse {
    // Players who are not newcomers start with 34 coins left of 52 earned, as if they had already
    // spent 18 in earlier weeks.
    const [left, earned] = isNewcomer(uid) ? [0, 0] : [34, 52];
    return { left, earned, spent: 0, causes: new Set() };
  }

  /**
   * Pays once for each cause, so listeners may call it again for the same event. The text of the
   * cause sets how often a reward can return: with the day in it, daily; with the week, weekly;
   * with just a uid, once.
   */
  earn(uid: number, amount: number, cause: string): void {
    const purse = this.of(uid);
    if (purse.causes.has(cause)) return;
    purse.causes.add(cause);
    purse.left += amount;
    purse.earned += amount;
  }

  /** Who has spent the most this week comes first. */
  ranking(): { uid: number; score: number }[] {
    // The eight bots have fixed scores: 84, 57, 39, 26, 18, 12, 8 and 6. They stand before the
    // people in the list and the sort is stable, so a player with 57 ranks behind the bot with 57.
    const bots = BOTS.slice(3, 11).map((uid, index) => ({ uid, score: Math.round(84 * 0.68 ** index) }));
    const people = this.all().map(([uid, { spent }]) => ({ uid, score: spent }));
    return [...bots, ...people].filter(({ score }) => score > 0).toSorted((a, b) => b.score - a.score);
  }
}

export const routes: Routes = {
  "/activity/get_invite_rank": ({ world, uid }) => {
    const { left, earned, spent } = world.part(InviteCoins).of(uid);
    // A player who has spent nothing is not in the ranking; `findIndex` then gives -1, and
    // `my_rank` becomes 0.
    const ranking = world.part(InviteCoins).ranking();
    return {
      invite_friends: oldFriends(world, uid),
      prop_num: left,
      total_prop_num: earned,
      rank_info: {
        rank_infos: ranking.map(({ uid: one, score }) => ({ ...personOf(world, one), score })),
        my_rank_info: { ...personOf(world, uid), score: spent },
        my_rank: ranking.findIndex((one) => one.uid === uid) + 1,
      },
    };
  },
  "/activity/invite_lottery": ({ world, uid, fields }) => {
    const [purse, times] = [world.part(InviteCoins).of(uid), fields.whole("lottery_times")];
    // `times` also picks the price below, so other numbers must be refused before the lookup.
    if (times !== 1 && times !== 10) throw new Refusal(400, "参数错误: lottery_times");
    const price = INVITE_DRAW_PRICES[times];
    if (purse.left < price) throw new Refusal(500, "喵币不足");
    purse.left -= price;
    purse.spent += price;
    const prizes = Array.from({ length: times }, () => spin(world));
    grant(world, uid, ...prizes.map(prizeAsGoods));
    return prizes;
  },
  "/activity/get_invitee_status": ({ world, uid, fields }) => {
    // `invitee_num` counts all the rows, while the list holds just the page asked for.
    const all = world.part(Referrals).rows(uid);
    return {
      invitee_num: all.length,
      invitees: pageOf(all, fields).map((row) => ({ ...personOf(world, row.uid), ...row })),
    };
  },
  "/user/multi_get_user_base_info": ({ world, fields }) => ({
    info_map: Object.fromEntries(fields.list("uid_list").map((uid) => [uid, personOf(world, uid)])),
  }),
};

export const listeners: Listeners = {
  shared: ({ world, uid }) =>
    world.part(InviteCoins).earn(uid, EARNED.share, `share ${world.calendar.today}`),
  invited: ({ world, uid, invitee }) => world.part(InviteCoins).earn(uid, EARNED.newPlayer, `new ${invitee}`),
  linkFollowed({ world, uid, visitor }) {
    if (oldFriends(world, uid).includes(visitor))
      world.part(InviteCoins).earn(uid, EARNED.oldFriend, `back ${visitor} ${world.calendar.week}`);
  },
  // Runs after each game of the invited player, but the cause holds just that player's uid, so the
  // inviter is paid for the first one alone.
  played({ world, uid }) {
    const invitee = world
      .part(Referrals)
      .all()
      .find((one) => one.uid === uid);
    if (invitee) world.part(InviteCoins).earn(invitee.inviter, EARNED.firstGame, `game ${uid}`);
  },
  weekEnded({ world }) {
    const purses = world.part(InviteCoins);
    // Bots keep their places and use up the prizes that go with them. A player who spent 60 comes
    // second, after the bot with 84, and gets the second prize.
    for (const [index, { uid }] of purses.ranking().slice(0, rankPrizes.length).entries()) {
      if (isBot(uid)) continue;
      grant(world, uid, ...rankPrizes[index]!);
      sendMail(world, uid, {
        title: "喵币榜奖励",
        content: `你在上周的喵币榜中排名第${index + 1}，奖励已发放。`,
      });
    }
    // Must come after the ranking is taken, since players with a score of 0 drop out of it.
    for (const [, purse] of purses.all()) purse.spent = 0;
  },
};

/** The server keeps no dates of visits, so the last of the player's friends count as having been away. */
function oldFriends(world: World, uid: number): number[] {
  // A set keeps the order of insertion, so these are the friends added last: of twelve, the sixth
  // to the twelfth.
  return [...world.part(Friends).of(uid).friends].slice(-OLD_FRIENDS);
}

function personOf(world: World, uid: number): Person {
  const { nickname, avatar, avatar_box } = world.players.get(uid);
  return { uid, nickname, avatar, avatar_box };
}

function spin({ chance }: World): InvitePrize {
  const { type, name, least, most, step } = chance.weighted(wheel, ({ weight }) => weight);
  const num = chance.between(least, most) * step;
  return { type, num, name: `${num}${name}`, name_zh: `${num}${name}` };
}
