import { Verdict } from "client/Scripts/Service/clanRules";
import { FriendOperation, TeamHandle } from "client/Scripts/Service/Constant";
import { goods, grant } from "server/economy";
import { Partners } from "server/features/activities/mechanics";
import { BLESS_WORDS } from "server/features/blessWords/leaves";
import { COLLECT_CHIP } from "server/features/chips/activities";
import { holdChips } from "server/features/chips/testing";
import { Clans } from "server/features/clans/clans";
import { Bonds } from "server/features/couples/bonds";
import { Courtship } from "server/features/couples/courtship";
import { Nests } from "server/features/couples/nests";
import { Friends } from "server/features/friends/friends";
import { bringNewcomers } from "server/features/referrals/testing";
import type { World } from "server/world";
import type { Acts } from "./acts";

/** What `operate` says to an application. */
const AGREE = 1;
const [RING, CHIP] = [1, 5];
/** Points that two friends need before one can propose. */
const CLOSE = 5000;

/** What a friend, a partner or a mate of the clan can do. No push tells of it, so the pages that show it ask. */
export function tiesTo(world: World, player: number, uid: number): Acts {
  const isFriend = world.part(Friends).of(uid).friends.has(player);
  return {
    ...(isFriend ? asFriend(world, player, uid) : asStranger(player)),
    ...asLover(world, player, uid),
    ...inClan(world, player, uid),
    "passes on a leaf": (friend) =>
      friend.post("/act_api/act_77_start_match", { word: world.chance.pick(BLESS_WORDS) }),
    "brings the player newcomers": async () => bringNewcomers(world, player, 3),
  };
}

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
  const isPartner = world.part(Partners).of(player) === uid;
  return {
    "sends a chip": (friend) => {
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
  const asked = courtship.proposalOf(player);
  const parting = courtship.partingOf(player)?.record;
  if (world.part(Nests).partnerOf(player) !== uid)
    return {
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
  return {
    "wants to part": (friend) => friend.post("/marry_api/divorce", { is_force: false }),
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
  if (!clan?.members.has(uid)) return {};
  const manage = (type: number, target_uid: number) => ({ type, target_uid, role: 0 });
  const [applicant] = clan.applicants;
  return {
    "leaves the clan": (friend) => friend.post("/team/join", { tid: clan.tid, type: TeamHandle.Exit }),
    "throws the player out of the clan": (friend) =>
      friend.post("/team/manage", manage(TeamHandle.Kick, player)),
    ...(applicant && {
      "admits an applicant": (friend) => friend.post("/team/manage", manage(Verdict.Approve, applicant)),
    }),
  };
}
