/*
 * Runs one test for each entry of `deeds`: a page is opened in a played game, somebody else or the
 * player's second device changes the world, and the page that stayed open must then show what it
 * shows when opened anew. `given` prepares the world before the page opens, and `does` acts while
 * it is open. Three looks decide the result: one before the deed, one after a wait and one after
 * `reopen`. The last two must agree, and the first must differ from the last, so a deed that
 * leaves no trace on its page fails too.
 */
import { expect, test } from "vitest";
import { teamUps } from "client/activities/TeamUp/testing";
import { unchecked } from "client/preview/unchecked";
import { LOVE_SKY } from "client/Scripts/Service/ActRecords";
import { Verdict } from "client/Scripts/Service/clanRules";
import {
  FriendOperation,
  GiftSource,
  SendGiftType,
  TeamHandle,
  TeamRoleType,
} from "client/Scripts/Service/Constant";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import { gainXp, goods, grant } from "server/economy";
import { Partners } from "server/features/activities/mechanics";
import { winGames } from "server/features/activities/testing";
import { BLESS_WORDS, Leaves } from "server/features/blessWords/leaves";
import { PrivateChats } from "server/features/chat/privateChats";
import { COLLECT_CHIP } from "server/features/chips/activities";
import { ChipPost } from "server/features/chips/chipPost";
import { holdChips } from "server/features/chips/testing";
import { Clans } from "server/features/clans/clans";
import { HOME_CLAN } from "server/features/clans/seed";
import { Bonds } from "server/features/couples/bonds";
import { Courtship } from "server/features/couples/courtship";
import { Nests } from "server/features/couples/nests";
import { Friends } from "server/features/friends/friends";
import { Sky } from "server/features/starSky/sky";
import { stageStar } from "server/features/starSky/testing";
import { League } from "server/features/weeklyGroups/league";
import { stageGroup } from "server/features/weeklyGroups/testing";
import type { Other } from "../Other";
import { LOOKED_AGAIN_MS, play, type PlayOptions, type TestGame } from "../play";
import { Screen } from "../Screen";
import { changes, type Look } from "./look";
import { readPages } from "./others";
import { pagesOf, reopen, type Pages } from "./reopen";

/** A deputy of the player's clan, who becomes his partner and friend; a member; and somebody who has just begun. */
const [FRIEND, MEMBER, NEWCOMER] = [10_000_002, 10_000_003, 30_000_101];
/**
 * Looks at the home clan when its captain dismisses it, and makes up the other couple together
 * with MEMBER.
 */
const WITHOUT_CLAN = 10_000_004;
/** Milliseconds after which the player sees what he waits for. */
const AWAITED_MS = 35_000;

/**
 * What an entry adds to the options of `play`. The test takes these fields out and hands the rest,
 * such as `season` and `uid`, on to `play`.
 */
interface Deed extends PlayOptions {
  page: UIName;
  /**
   * The shape depends on the page: mostly an object, but a bare uid for `Profile` and
   * `ReportOrDelete`. It goes through `unchecked`, so the compiler does not notice params that do
   * not fit the page.
   */
  params?: unknown;
  /** Leads on from the page to the one that is looked at. */
  tap?: string;
  /** How things are before the page opens. */
  given?(game: TestGame): unknown;
  /** The player waits for just that. */
  isAwaited?: boolean;
  /** What the others do while it is open. */
  does(friend: Other, game: TestGame): unknown;
}

const befriend = ({ world, uid }: TestGame) => world.part(Friends).join(uid, FRIEND);
const marry = ({ world, uid }: TestGame) => world.part(Nests).open(uid, FRIEND, 3);
const homeClan = ({ world }: TestGame) => world.part(Clans).get(HOME_CLAN);
/**
 * The invitation goes from the player to FRIEND, so that FRIEND has one to answer with
 * `is_accept`. There the player is the `target_uid`.
 */
const inviteBack = (game: TestGame) => {
  befriend(game);
  game.world.part(Partners).invite(game.uid, FRIEND);
};
const teamUp = ({ world, uid }: TestGame) => world.part(Partners).pair(uid, FRIEND);
/**
 * Leaves the name proposed by the player and not yet confirmed, which is the state that
 * `confirmName` needs.
 */
const nameStar = ({ world, uid }: TestGame) => {
  stageStar(world, uid, FRIEND);
  world.part(Sky).propose(uid, "甜星", false);
};
const confirmName = (partner: Other) => partner.post("/act_api/act_77_confirm_star_name");
const leaveTeam = (friend: Other) => friend.post("/act_api/act_10_exit_team");
/**
 * Seen from the friend's side: he sends the request, and the player is its target.
 */
const unfriend = (friend: Other, { uid }: TestGame) =>
  friend.post("/friend/deal_relation", { operate: FriendOperation.Delete, target_uid: uid });
/**
 * Takes the target first and gives back a function that fits `does`. The officer is then the
 * FRIEND whom the test passes in.
 */
const kick = (target_uid: number) => (officer: Other) =>
  officer.post("/team/manage", { target_uid, type: TeamHandle.Kick, role: 0 });
/**
 * Acts as the captain whom the clan's own data names, so the FRIEND that the test passes in is not
 * used.
 */
const dismissClan = async (_: Other, game: TestGame) =>
  (await game.other(homeClan(game).captain)).post("/team/dismiss");
/**
 * The friendship, the bond and the ring come before the proposal itself. The direction matters:
 * `from` gets the ring and asks, so callers swap the uids to have the player either wait for an
 * answer or be asked.
 */
function propose(world: TestGame["world"], from: number, to: number): void {
  world.part(Friends).join(from, to);
  world.part(Bonds).add(from, to, 5000);
  grant(world, from, goods.ring(1));
  world.part(Courtship).propose(from, to, 1, "好吗");
}
const follow = async (game: TestGame) =>
  (await game.other(NEWCOMER)).post("/user/daily_task_share", { share_uid: game.uid });

/**
 * These presets are spread first in an entry, so whatever the entry names after them wins. An
 * entry with `...trip` and a `page` of its own keeps the season, and also the params unless it
 * gives others. `as const` keeps each page name a literal, which `UIName` needs.
 */
const trip = { season: "national", page: "ActPage", params: { targetActId: teamUps.travel.id } } as const;
const hearts = { season: "may", page: "ActPage", params: { targetActId: teamUps.heartbeat.id } } as const;
const sky = { season: "qixi", page: "ActPage", params: { targetActId: LOVE_SKY } } as const;
/**
 * Brings `marry` along as `given`. An entry with its own `given` replaces it and starts unmarried
 * unless it calls `marry` itself.
 */
const nest = { page: "LoverHome", given: marry } as const;
const clan = { page: "Team", params: { tid: HOME_CLAN } } as const;
const chat = { page: "IMConversation", params: { chatId: FRIEND, isGroup: false } } as const;
/**
 * The same page as in `chat`, but here `chatId` is a clan's id and not a uid, which `isGroup`
 * tells apart.
 */
const clanChat = { page: "IMConversation", params: { chatId: HOME_CLAN, isGroup: true } } as const;

/**
 * The key becomes the title of the test. Some deeds occur twice with different pages open, because
 * each page has to notice the news by itself.
 */
const deeds: Record<string, Deed> = {
  "a friend invites to team up": {
    ...trip,
    given: befriend,
    does: (friend, { uid }) => friend.post("/act_api/act_10_invite_user", { target_uid: uid }),
  },
  "a friend invites while the player reads who has": {
    ...trip,
    page: "ActNationalTravelBeinvitePopup",
    params: { actId: teamUps.travel.id, inviters: [] },
    isAwaited: true,
    given: befriend,
    // The popup opens with an empty `inviters` and is reopened with the same params, so whatever
    // it shows of this invitation must come from elsewhere.
    does: (friend, { uid }) => friend.post("/act_api/act_10_invite_user", { target_uid: uid }),
  },
  "a friend accepts to team up": {
    ...trip,
    given: inviteBack,
    does: (friend, { uid }) =>
      friend.post("/act_api/act_10_deal_invite", { target_uid: uid, is_accept: true }),
  },
  "a friend accepts while the player looks for partners": {
    ...trip,
    page: "ActNationalTravelInviteListPopup",
    isAwaited: true,
    given: inviteBack,
    does: (friend, { uid }) =>
      friend.post("/act_api/act_10_deal_invite", { target_uid: uid, is_accept: true }),
  },
  "a friend leaves the team": {
    ...trip,
    given: teamUp,
    does: leaveTeam,
  },
  "a friend leaves the team that the player is about to leave": {
    ...trip,
    page: "ActNationalTravelDisbindPopup",
    params: { cpUid: FRIEND },
    given: teamUp,
    does: leaveTeam,
  },
  "the partner earns points": {
    ...trip,
    page: "ActNationalTravelScoreDetailsPopup",
    params: { act_id: teamUps.travel.id, cp_uid: FRIEND },
    given: teamUp,
    // Reported straight to the world as an event of FRIEND, without a request from him.
    does: (friend, { world }) => world.report(FRIEND, "spentDiamonds", { amount: 50 }),
  },
  "a suitor is accepted": { ...hearts, does: (_, game) => marry(game) },
  "the partner proposes the star's name": {
    ...sky,
    page: "ActLoveSkyNameStar",
    // Only the star is staged here. `nameStar` would also propose a name, which is the deed in
    // this case.
    given: ({ world, uid }) => stageStar(world, uid, FRIEND),
    does: (friend) => friend.post("/act_api/act_77_set_star_name", { name: "甜星" }),
  },
  "the partner confirms the star's name": {
    ...sky,
    given: nameStar,
    does: confirmName,
  },
  "the partner confirms the name while the player waits for that": {
    ...sky,
    isAwaited: true,
    page: "ActLoveSkyNameStar",
    given: nameStar,
    does: confirmName,
  },
  "another couple names its star": {
    ...sky,
    tap: "查看星空",
    // Neither of the two is the player or FRIEND, so the news is about a star that is not his. The
    // tap comes before the first look, which therefore already shows the screen it leads to.
    does: (_, { world }) => stageStar(world, MEMBER, WITHOUT_CLAN, 35_000),
  },
  "a stranger finds the leaf": {
    season: "qixi",
    page: "ActLoveActionBlessRecords",
    given: ({ world, uid }) => world.part(Leaves).pass(uid, BLESS_WORDS[0]!),
    does: (friend) => friend.post("/act_api/act_77_start_match", { word: BLESS_WORDS[1]! }),
  },
  "a newcomer follows the player's link": { page: "InviteNew", does: (_, game) => follow(game) },
  "a newcomer follows it while the list is open": {
    page: "InviteeList",
    params: { isWeekly: true },
    does: (_, game) => follow(game),
  },

  "the partner accepts the proposal": {
    ...nest,
    isAwaited: true,
    // Replaces the `marry` of `nest`: the two are not a couple yet, and the player is the one who
    // asked.
    given: ({ world, uid }) => propose(world, uid, FRIEND),
    does(friend, { world, uid }) {
      // The id exists only once `given` has run, so it is looked up at the time of the deed. The
      // proposal is found under the player because he made it.
      const { propose_id } = world.part(Courtship).proposalOf(uid)!.record;
      return friend.post("/marry_api/deal_propose", { propose_id, accept: true });
    },
  },
  "the partner parts": { ...nest, does: (friend) => friend.post("/marry_api/divorce", { is_force: true }) },
  "the partner agrees to part": {
    ...nest,
    // Since this replaces the `given` of `nest`, it has to marry the two itself before the player
    // can ask to part.
    given(game) {
      marry(game);
      game.world.part(Courtship).part(game.uid, false);
    },
    does(friend, { world, uid }) {
      const { divorce_id } = world.part(Courtship).partingOf(uid)!.record;
      return friend.post("/marry_api/deal_divorce", { divorce_id, accept: false });
    },
  },
  "the partner changes the main ring": {
    ...nest,
    // The order counts: FRIEND must own ring 6 before he uses it, and each request is awaited
    // before the next is sent.
    async does(friend, { world }) {
      grant(world, FRIEND, goods.ring(6));
      await friend.post("/marry_api/use_ring", { ring_id: 6 });
      await friend.post("/marry_api/replace_ring", { ring_id: 6 });
    },
  },
  "a friend blesses the nest": {
    ...nest,
    page: "BlessHistory",
    // Only the page of `nest` is replaced. Its `marry` stays, so there is a nest to bless.
    does: (friend, { uid }) => friend.post("/marry_api/click_bless", { target_uid: uid }),
  },

  "an officer answers an applicant": {
    ...clan,
    // The applicant is read from the clan when the deed happens. The same request takes a
    // `Verdict` here and a `TeamHandle` where members are managed.
    does: (friend, game) =>
      friend.post("/team/manage", {
        target_uid: [...homeClan(game).applicants][0]!,
        type: Verdict.Approve,
        role: 0,
      }),
  },
  "an officer answers all applicants": {
    page: "TeamApplyAlert",
    isAwaited: true,
    async does(friend, game) {
      // The applicants are copied into an array first, so answers that change the clan's own
      // collection cannot disturb the loop.
      for (const target_uid of [...homeClan(game).applicants].slice(1))
        await friend.post("/team/manage", { target_uid, type: Verdict.Refuse, role: 0 });
    },
  },
  "a member leaves": {
    ...clan,
    // Leaving is MEMBER's own act, so he is brought into the game and the passed FRIEND stays
    // idle.
    does: async (_, game) =>
      (await game.other(MEMBER)).post("/team/join", { tid: HOME_CLAN, type: TeamHandle.Exit }),
  },
  "the captain throws the player out": {
    ...clan,
    uid: MEMBER,
    does: kick(MEMBER),
  },
  "the captain throws the player out of the chat": { ...clanChat, uid: MEMBER, does: kick(MEMBER) },
  "the captain dismisses a stranger's clan": { ...clan, uid: WITHOUT_CLAN, does: dismissClan },
  "the captain makes the player an officer": {
    ...clan,
    uid: MEMBER,
    does: async (_, game) =>
      (await game.other(homeClan(game).captain)).post("/team/manage", {
        target_uid: MEMBER,
        type: TeamHandle.Appoint,
        role: TeamRoleType.SubCaptain,
      }),
  },

  "somebody asks for friendship": {
    page: "FriendApplyAlert",
    isAwaited: true,
    does: (friend, { uid }) =>
      friend.post("/friend/deal_relation", { operate: FriendOperation.Add, target_uid: uid }),
  },
  "a friend ends the friendship": {
    page: "Profile",
    params: FRIEND,
    given: befriend,
    does: unfriend,
  },
  "a friend ends the friendship that the player is about to end": {
    page: "ReportOrDelete",
    params: FRIEND,
    given: befriend,
    does: unfriend,
  },
  "a friend wins games": {
    page: "Profile",
    params: FRIEND,
    does: (_, { world }) => winGames(world, FRIEND, 30),
  },
  "a member of the weekly group writes": {
    page: "GroupChat",
    isAwaited: true,
    params: { title: "黄金", chatList: [] },
    given: ({ world, uid }) => stageGroup(world, uid, 9),
    // Written straight into the group's messages, at the front of the list and with the time of
    // the world's calendar. `of(uid)!` holds because `given` has staged a group for the player.
    does: (_, { world, uid }) =>
      world
        .part(League)
        .of(uid)!
        .messages.unshift({ uid: MEMBER, msg: "谁在线？", time: world.calendar.now }),
  },
  "a friend sends a gift": {
    page: "GiftRankAlert",
    params: { uid: 10_000_001, tab: 3 },
    does: (friend, { uid }) =>
      friend.post("/user_api/send_gift", {
        gift_id: 2001,
        num: 1,
        send_type: GiftSource.Buy,
        rec_type: SendGiftType.User,
        to_uid: uid,
      }),
  },
  "a friend proposes": {
    page: "Notice",
    // The other direction from the proposal that the partner accepts: here FRIEND asks and the
    // player is the one to answer.
    does: (_, { world, uid }) => propose(world, FRIEND, uid),
  },

  "the player gets new dress on another device": {
    page: "Backpack",
    // Here and in the next two entries the other device is only implied: the world changes under
    // the player's own uid, without a request from the client that is open.
    does: (_, { world, uid }) => grant(world, uid, goods.avatarBox(3003)),
  },
  "the player rises to the level of a reward on another device": {
    page: "LevelReward",
    does: (_, { world, uid }) => gainXp(world, uid, 3000),
  },
  "the player rises to another VIP level on another device": {
    page: "Vip",
    does: (_, { world, uid }) => world.report(uid, "spentDiamonds", { amount: 20_000 }),
  },
  "the player refuses the proposal on another device": {
    page: "Notice",
    tap: "查看详情 >",
    given: ({ world, uid }) => propose(world, FRIEND, uid),
    async does(friend, game) {
      // Looked up under the friend, because he is the one who proposed.
      const { propose_id } = game.world.part(Courtship).proposalOf(friend.uid)!.record;
      // `game.other` with the player's own uid acts as his second device, so the open client does
      // not send this request itself.
      await (await game.other(game.uid)).post("/marry_api/deal_propose", { propose_id, accept: false });
    },
  },
  "the player writes on another device": {
    ...chat,
    does: async (_, game) =>
      (await game.other(game.uid)).ask("chat.SendMsgReq", { recvUid: FRIEND, msgContent: "我在平板上" }),
  },
  "the player takes the chip on another device": {
    ...chat,
    season: "may",
    // The 2 given here must match the `chip_id` that the deed asks for.
    given({ world, uid }) {
      world.part(Friends).join(uid, FRIEND);
      world.part(ChipPost).give(holdChips(world, FRIEND, [0, 1]), uid, 2);
    },
    async does(_, game) {
      // The gift's message is taken to be the last one in the chat. A message added between
      // `given` and this line would yield the wrong `mid`.
      const { mid } = game.world.part(PrivateChats).between(game.uid, FRIEND).at(-1)!;
      const gift = { act_id: COLLECT_CHIP, chip_id: 2, give_chip_uid: FRIEND, mid };
      await (await game.other(game.uid)).post("/act_api/receive_chip", gift);
    },
  },
};

test.each(Object.entries(deeds))(
  "%s",
  async (_, { page, params, tap, given, isAwaited, does, ...options }) => {
    const game = await play({
      ...options,
      // Gives FRIEND the means for deeds that cost something, such as a gift that he buys. `void`
      // drops the map that `set` returns.
      prepare: (world) => void world.players.set(FRIEND, { diamond: 1000, coin: 100_000 }),
    });
    // He joins before the first look, so what his coming changes is not mistaken for an effect of
    // the deed.
    const friend = await game.other(FRIEND);
    // Must be finished before the page opens, or the first look could already miss or mix in part
    // of it.
    await given?.(game);
    await game.open(page, unchecked(params));
    if (tap) await game.tap(tap);
    // Taken after the tap, so it includes a page that the tap has opened. The test breaks off here
    // if `pagesOf` gives null, as there would be nothing to reopen.
    const before = lookAtAll(game, pagesOf(game)!);
    await does(friend, game);
    // An awaited change has 35 seconds to show, and any other has `LOOKED_AGAIN_MS`.
    await game.advance(isAwaited ? AWAITED_MS : LOOKED_AGAIN_MS);
    // It may have closed, or given way to another one.
    const pages = pagesOf(game) ?? [];
    // Uses the pages that are open now, and the same list serves for reopening, so both looks
    // cover the same pages. If the deed has closed them all, the list is empty and so are both
    // looks.
    const seen = lookAtAll(game, pages);
    await reopen(game, pages);
    const fresh = lookAtAll(game, pages);
    // Turned into strings and compared with an empty list, so that a failure prints each place
    // that was out of date.
    expect(changes(seen, fresh).map(({ place, says }) => `${place} ${says}`)).toEqual([]);
    // Without this, a deed that changes nothing on the page would pass, since a stale page and a
    // fresh one would then look alike.
    expect(changes(before, fresh), "it shows on that page").not.toEqual([]);
  },
);

/** Also at what has no text. The sparkles on a VIP's name come and go. */
function lookAtAll(game: TestGame, pages: Pages): Look {
  const screen = new Screen(game.engine);
  // Takes the nodes below each page's own root, so what lies elsewhere on the screen is not
  // counted. Each page in the list must be open.
  const pieces = pages.flatMap(([name]) => screen.nodes(game.services.uiManager.getUI(name)!.node));
  const lasting = pieces.filter(({ path }) => !path.includes("/mask"));
  // Cuts the path up to the last `Layer/` and drops all digits, so a layer or a number in a name
  // makes no difference. A path like `Canvas/PopupLayer/Team/item12` becomes `Team/item`.
  const places = lasting.map(({ path }) => path.replace(/^.*Layer\/|\d/g, ""));
  // `readPages` keeps little besides texts, so these extra entries let a picture or a red dot
  // count when it appears or goes.
  return [...readPages(game, pages), ...places.map((place) => ({ place, says: "is there" }))];
}
