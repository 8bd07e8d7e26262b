/*
 * Checks two promises across many pages by means of two tables. `parts` lists content that depends
 * on one answer: that answer is refused once, and the content must still come without another tap.
 * `places` lists pages with a scrolled list or a chosen tab, which must look the same after
 * another view has covered them and after the app was hidden. A new page is covered by adding a
 * row; the row's key becomes the test's name.
 */
import { expect, test } from "vitest";
import { enterPass } from "client/activities/BattlePass/Scripts/testing";
import { SEEDED_COUPLE } from "server/features/couples/nests";
import { Friends } from "server/features/friends/friends";
import { play, type PlayOptions, type TestGame } from "testing";

/**
 * A row can also carry options for `play`, such as a season or a player's uid. The test separates
 * them from its own fields and passes them on.
 */
interface Part extends PlayOptions {
  /** A route, or the answer of a socket request. */
  asks: string;
  /** From the home page; without it the part belongs to that page. */
  reach?(game: TestGame): Promise<unknown>;
  /** A text or node that only the answer brings. */
  brings: string | RegExp;
}

const [FRIEND, HOME_CLAN] = [40_000_005, 1002];
const refuse = { code: 500, msg: "稍后再试" };
const toFriends = (game: TestGame) => game.tap("TabBar/friend");

const parts: Record<string, Part> = {
  "the way to the tasks": { asks: "/user/daily_task_info", brings: "DailyTask" },
  "the way to the battle pass": { season: "qixi", asks: "/battle_api/get_battle_info", brings: "BattlePass" },
  "the activities": { season: "may", asks: "/act_api/get_act_open_state", brings: "Act/swiper1" },
  "the clan's red dot": { asks: "/clan_api/get_clan_info", brings: "Team/dot" },
  "the friend requests": { asks: "/friend/get_my_friends", reach: toFriends, brings: "tabs/Friend/dot" },
  "what friends are playing": {
    asks: "/user_api/multi_get_game_state_v2",
    reach: toFriends,
    brings: /^正在玩/,
  },
  "the recent players": {
    asks: "/friend/get_recent_players",
    // The recent players have a tab of their own, so their request is reached through two taps.
    reach: (game) => toFriends(game).then(() => game.tap("content/tabs/Latest")),
    brings: "FriendListItem",
  },
  "friends at a table": {
    asks: "/friend_api/get_in_game_friend",
    reach: (game) => game.open("FriendStatusList"),
    brings: "跟随",
  },
  "clans to join": {
    asks: "/clan_api/get_recommend_list",
    reach: (game) => game.open("RecommendTeam"),
    brings: "快乐摸鱼社",
  },
  "a clan's members": {
    asks: "/team/get_members_info",
    reach: (game) => game.open("Team", { tid: HOME_CLAN }),
    brings: "TeamListItem",
  },
  "a private chat": {
    asks: "chat.SyncMsgRsp",
    reach: (game) => game.open("IMConversation", { chatId: 40_000_001, isGroup: false }),
    brings: "IMessageItem",
  },
  "a nest": {
    uid: SEEDED_COUPLE[0],
    asks: "/marry_api/get_nest_info",
    reach: (game) => game.open("LoverHome", { uid: game.uid }),
    brings: "我们在一起",
  },
  "the VIP levels": {
    asks: "/vip_api/get_vip_info",
    reach: (game) => game.open("Vip"),
    brings: "基础权益",
  },
  "the treasure boxes": {
    asks: "/treasure/get_state",
    reach: (game) => game.open("TreasureAlert"),
    brings: "幸运木箱",
  },
  "the bounties": {
    asks: "/user/bounty_task_info",
    reach: (game) => game.open("MoneyReward"),
    brings: "coinTask/action",
  },
  "the invitations' coins": {
    asks: "/activity/get_invite_rank",
    reach: (game) => game.open("InviteFriendPage"),
    brings: /^剩余喵币：/,
  },
  "the week's gifts": {
    asks: "/user_api/get_user_gift_shop",
    reach: (game) => game.open("GiftPanel", { userInfo: { uid: FRIEND } }),
    brings: "便利店",
  },
};

test.each(Object.entries(parts))(
  "%s: an answer that was refused once comes by itself",
  async (_, { asks, reach, brings, ...options }) => {
    const game = await play({
      ...options,
      // Without `reach` the home page asks during the start, so the refusal has to be planned
      // before that. With `reach` nothing is planned yet.
      prepare: (_world, { faults }) => reach || faults.plan(asks, { refuse, times: 1 }),
    });
    // Planned only after the start. Otherwise a request of the home page to the same route could
    // use up the single refusal.
    if (reach) game.faults.plan(asks, { refuse, times: 1 });
    await reach?.(game);
    // The start takes long enough for the home page to have asked again.
    expect(!!reach && game.shows(brings)).toBe(false);
    // Nothing is tapped in between, so the content can only come from the game asking again.
    await game.until(brings, { within: 10_000 });
  },
);

/**
 * A place names either a list, whose scroll offset is compared, or a text that shows only while
 * the right tab is chosen.
 */
interface Place extends PlayOptions {
  reach(game: TestGame): Promise<unknown>;
  /** The list that is scrolled to its end, or the text that tells what is chosen. */
  list?: string;
  chosen?: string;
}

const places: Record<string, Place> = {
  "the shelf of coins": {
    // The text belongs to the second tab, so a page that fell back to its first tab would no
    // longer show it.
    reach: (game) => game.open("Store", { tab: "Resource" }).then(() => game.tap("subTab1")),
    chosen: "5000",
  },
  "the last level of the battle pass": {
    season: "qixi",
    reach: enterPass,
    list: "BattlePassView",
  },
  "the last of many friends": {
    prepare: (world, { uid }) => {
      // Fifty friends, with the uids 1 to 50, make the list long enough to scroll.
      world.part(Friends).of(uid).friends = new Set(Array.from({ length: 50 }, (_, index) => index + 1));
    },
    reach: (game) => toFriends(game).then(() => game.tap("content/tabs/Friend")),
    list: "inside/people",
  },
  "the last member of a clan": { reach: (game) => game.open("Team", { tid: HOME_CLAN }), list: "Team/rows" },
};

test.each(Object.entries(places))(
  "%s stays in view when a popup or page has lain over it, and when the app returns",
  async (_, { reach, list, chosen, ...options }) => {
    const game = await play(options);
    await reach(game);
    // Stays null for a place without a list; the offset is then undefined in both looks and only
    // the text counts.
    const view = list ? game.find(list).first(game.engine.ScrollView)! : null;
    // The second time with the next page of rows.
    const toEnd = async () => {
      view?.scrollToBottom();
      await game.settle();
    };
    // Reaching the end can load further rows, which moves the end down, so it takes several rounds
    // to get to the last one.
    for (let time = 0; time < 3; time++) await toEnd();
    const look = () => [view?.offset.y, chosen && game.shows(chosen)];
    const before = look();
    // A list that never scrolled would pass the comparisons below without proving a thing.
    expect(view?.offset.y).not.toBe(0);
    // One cover is a popup and the other a page. The second is laid over a place that has already
    // come back once.
    for (const cover of ["Setting", "Vip"] as const) {
      await game.open(cover);
      game.services.uiManager.back();
      await game.advance(1000);
      expect(look(), cover).toEqual(before);
    }
    game.hide();
    await game.advance(10_000);
    await game.show();
    // Leaves time for what the game asks for on its return, since a list rebuilt from new answers
    // could jump back to its top.
    await game.advance(4000);
    expect(look()).toEqual(before);
  },
);
