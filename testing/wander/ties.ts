/*
 * Builds tables of named acts by which another user, or the player on a second device, changes
 * what the player's client believes. `tiesTo` looks at the ties between the two in the world and
 * merges the acts that fit them. Most acts send a request as the user who is handed in; some first
 * grant that user what the request needs, and a few only write to the world. The ties are read
 * when the table is built, not when an act runs, so a table that is kept describes them as they
 * were.
 */
import { CLAN_COSTS, Verdict } from "client/Scripts/Service/clanRules";
import { FriendOperation, TeamApplyType, TeamHandle, TeamRoleType } from "client/Scripts/Service/Constant";
import { MailExtraType } from "client/Scripts/Service/mail";
import type { ProposalRecord } from "client/Scripts/Service/routes/lover";
import { BOTS } from "server/bots";
import { gainXp, goods, grant } from "server/economy";
import { Partners } from "server/features/activities/mechanics";
import { BLESS_WORDS } from "server/features/blessWords/leaves";
import { COLLECT_CHIP } from "server/features/chips/activities";
import { holdChips } from "server/features/chips/testing";
import { Clans } from "server/features/clans/clans";
import { Bonds } from "server/features/couples/bonds";
import { Courtship } from "server/features/couples/courtship";
import { Nests } from "server/features/couples/nests";
import { Friends } from "server/features/friends/friends";
import { Mailboxes } from "server/features/mail/mailboxes";
import { bringNewcomers } from "server/features/referrals/testing";
import type { World } from "server/world";
import type { Acts } from "./acts";

/** What `operate` says to an application. */
const AGREE = 1;
/**
 * `RING` goes with a proposal and `OTHER_RING` with a change of the main ring. They differ, so a
 * couple that came together through `proposes` really sees another ring.
 */
const [RING, OTHER_RING, CHIP, FRAME, GIFT] = [1, 6, 5, 3003, 2001];
/** Points that two friends need before one can propose. */
const CLOSE = 5000;

/**
 * What a friend, a partner or a mate of the clan can do, and the player himself on another device. No push tells of it,
 * so the pages that show it ask.
 */
export function tiesTo(world: World, player: number, uid: number): Acts {
  if (uid === player) return onOtherDevice(world, player);
  // This reads the friend's own set, not the player's. It decides between ending a friendship and
  // asking for one, so the table never offers both.
  const isFriend = world.part(Friends).of(uid).friends.has(player);
  return {
    ...(isFriend ? asFriend(world, player, uid) : asStranger(player)),
    ...asLover(world, player, uid),
    ...inClan(world, player, uid),
    "passes on a leaf": (friend) =>
      friend.post("/act_api/act_77_start_match", { word: world.chance.pick(BLESS_WORDS) }),
    "brings the player newcomers": async () => bringNewcomers(world, player, 3),
    "likes the player": (friend) =>
      friend.post("/user/give_like_to_user", { target_uid: player, is_in_game: false }),
    "blesses the player's nest": (friend) => friend.post("/marry_api/click_bless", { target_uid: player }),
    // No request is sent; the new values go straight into the user's record. The picture is
    // borrowed from a random bot, so it is one that a user of this world already has.
    async "changes name and picture"() {
      const { avatar } = world.players.get(world.chance.pick(BOTS));
      world.players.set(uid, { nickname: `改名${world.chance.between(1, 999)}`, avatar });
    },
    "earns points": async () => world.report(uid, "spentDiamonds", { amount: 50 }),
  };
}

function onOtherDevice(world: World, uid: number): Acts {
  const { friends, applicants } = world.part(Friends).of(uid);
  // Takes the first entry of each collection. An empty one gives undefined, and spreading
  // undefined below adds no acts, so a player without friends is not offered "writes to a friend".
  const [[friend], [applicant]] = [friends, applicants];
  const letters = world
    .part(Mailboxes)
    .of(uid)
    .mails.map(({ extra }) => extra as ProposalRecord | undefined);
  // The cast above proves nothing about a letter: this comparison is what picks out a proposal.
  // Letters without an extra are passed over by the `?.`.
  const proposal = letters.find((letter) => letter?.extra_type === MailExtraType.MARRIAGE_PROPOSE);
  // The clan acts depend only on there being a clan, not on the player's rank in it, so a plain
  // member is offered "dismisses the clan" too.
  const clan = world.part(Clans).of(uid);
  return {
    // Works on the world alone, without a request. The 20,000 diamonds are only reported as spent;
    // nothing here takes them from the purse.
    async "plays and spends"() {
      gainXp(world, uid, 1000);
      grant(world, uid, goods.avatarBox(FRAME), goods.giftCard(GIFT));
      world.report(uid, "spentDiamonds", { amount: 20_000 });
    },
    "empties the mailbox": (me) => me.post("/mail/delete_mails"),
    ...(friend && {
      "writes to a friend": (me) => me.ask("chat.SendMsgReq", { recvUid: friend, msgContent: "晚点见" }),
      "reads a friend's lines": (me) => me.ask("chat.ClearUnReadMsgCountReq", { targetUid: friend }),
      "ends a friendship": (me) =>
        me.post("/friend/deal_relation", { operate: FriendOperation.Delete, target_uid: friend }),
    }),
    ...(applicant && {
      "accepts a friendship": (me) =>
        me.post("/friend/deal_apply", { operate: AGREE, target_uid: applicant }),
    }),
    ...(proposal && {
      "refuses a proposal": (me) =>
        me.post("/marry_api/deal_propose", { propose_id: proposal.propose_id, accept: false }),
    }),
    ...(clan && {
      "writes to the clan": (me) => me.ask("group.SendMsgReq", { gid: clan.tid, msgContent: "晚上好" }),
      "changes the clan's notice": (me) => me.post("/team/update_notice", { notice: "八点开黑" }),
      "dismisses the clan": (me) => me.post("/team/dismiss"),
      "leaves the clan": (me) => me.post("/team/join", { tid: clan.tid, type: TeamHandle.Exit }),
    }),
  };
}

/**
 * Both acts are offered whether or not the player has applied. The sender is whoever runs the act,
 * so only the player's number is needed here.
 */
function asStranger(player: number): Acts {
  const target_uid = player;
  return {
    "asks for friendship": (friend) =>
      friend.post("/friend/deal_relation", { operate: FriendOperation.Add, target_uid }),
    "accepts the friendship": (friend) => friend.post("/friend/deal_apply", { operate: AGREE, target_uid }),
  };
}

function asFriend(world: World, player: number, uid: number): Acts {
  const target_uid = player;
  // Only a team-up between these two counts. If the player is teamed up with somebody else, this
  // friend still gets the acts of inviting and accepting.
  const isPartner = world.part(Partners).of(player) === uid;
  return {
    "ends the friendship": (friend) =>
      friend.post("/friend/deal_relation", { operate: FriendOperation.Delete, target_uid }),
    "sends a chip": (friend) => {
      // Chips are handed out when the act runs, so that sending one does not hang on what the
      // friend happened to hold.
      holdChips(world, uid, Array(9).fill(1));
      return friend.post("/act_api/give_chip", { act_id: COLLECT_CHIP, chip_id: CHIP, target_uid });
    },
    ...(isPartner
      ? { "ends the team-up": (friend) => friend.post("/act_api/act_10_exit_team") }
      : {
          "invites to team up": (friend) => friend.post("/act_api/act_10_invite_user", { target_uid }),
          "accepts to team up": (friend) =>
            friend.post("/act_api/act_10_deal_invite", { target_uid, is_accept: true }),
        }),
  };
}

function asLover(world: World, player: number, uid: number): Acts {
  const courtship = world.part(Courtship);
  // This is a proposal that the player has made. Its `to` is compared with `uid` below, so only
  // the one who was asked can accept it.
  const asked = courtship.proposalOf(player);
  const parting = courtship.partingOf(player)?.record;
  if (world.part(Nests).partnerOf(player) !== uid)
    return {
      // Points and ring must be there before the request. A pair that starts from nothing gets the
      // 5000 points of `CLOSE` and ring 1, the same ring that the request names.
      proposes(friend) {
        world.part(Bonds).add(uid, player, CLOSE);
        grant(world, uid, goods.ring(RING));
        return friend.post("/marry_api/propose", { target_uid: player, ring_id: RING, msg: "一起住吧" });
      },
      ...(asked?.to === uid && {
        "accepts the proposal": (friend) =>
          friend.post("/marry_api/deal_propose", { propose_id: asked.record.propose_id, accept: true }),
      }),
    };
  // From here on the two are partners, as the branch above has returned for everyone else.
  return {
    // The order matters: the ring is granted first, and the second request goes out only after the
    // first has been answered.
    async "changes the main ring"(friend) {
      grant(world, uid, goods.ring(OTHER_RING));
      await friend.post("/marry_api/use_ring", { ring_id: OTHER_RING });
      await friend.post("/marry_api/replace_ring", { ring_id: OTHER_RING });
    },
    "wants to part": (friend) => friend.post("/marry_api/divorce", { is_force: false }),
    // Unlike "wants to part", this does not wait for the player's consent. The diamonds are
    // granted first so that the friend's purse is not empty when the request arrives.
    parts(friend) {
      grant(world, uid, goods.diamonds(100));
      return friend.post("/marry_api/divorce", { is_force: true });
    },
    ...(parting?.send_uid === player && {
      "refuses to part": (friend) =>
        friend.post("/marry_api/deal_divorce", { divorce_id: parting.divorce_id, accept: false }),
    }),
    "names the star": (friend) => friend.post("/act_api/act_77_set_star_name", { name: "我们的星" }),
    "confirms the star's name": (friend) => friend.post("/act_api/act_77_confirm_star_name"),
  };
}

function inClan(world: World, player: number, uid: number): Acts {
  const clan = world.part(Clans).of(player);
  // Covers a player without a clan as well as a friend outside it. The empty table adds nothing to
  // the merge in `tiesTo`.
  if (!clan?.members.has(uid)) return {};
  // The body shared by the requests to manage the clan. `role` matters when appointing and stays 0
  // otherwise; `type` is a plain number because both `TeamHandle` and `Verdict` values go into it.
  const manage = (type: number, target_uid: number, role = 0) => ({ type, target_uid, role });
  const [applicant] = clan.applicants;
  return {
    "leaves the clan": (friend) => friend.post("/team/join", { tid: clan.tid, type: TeamHandle.Exit }),
    "throws the player out of the clan": (friend) =>
      friend.post("/team/manage", manage(TeamHandle.Kick, player)),
    "promotes the player": (friend) =>
      friend.post("/team/manage", manage(TeamHandle.Appoint, player, TeamRoleType.SubCaptain)),
    "hands the clan to the player"(friend) {
      // Grants exactly the price of the transfer on each run, so the act does not depend on the
      // friend's savings.
      grant(world, uid, goods.diamonds(CLAN_COSTS.transfer));
      return friend.post("/team/manage", manage(TeamHandle.Transfer, player));
    },
    "renames the clan"(friend) {
      grant(world, uid, goods.diamonds(CLAN_COSTS.modify));
      const name = `战队${world.chance.between(1, 99)}`;
      // Renaming sends the whole set of details, so it also sets the icon and switches the clan to
      // checking its applicants, whatever it had before.
      return friend.post("/team/change", { name, icon: "3-3", apply_type: TeamApplyType.Check });
    },
    "dismisses the clan": (friend) => friend.post("/team/dismiss"),
    ...(applicant && {
      "admits an applicant": (friend) => friend.post("/team/manage", manage(Verdict.Approve, applicant)),
    }),
  };
}
