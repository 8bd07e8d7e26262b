/*
 * Answers the requests about who belongs to a clan: its members and applicants, joining and
 * leaving, and the commands of those who hold a rank. The clan comes from the `Clans` part, where
 * `ledBy` refuses a caller whose role is too low, and joining, leaving and mail are left to that
 * part. Appointing and handing over write straight to the member objects which the clan holds. The
 * two lists of invitees share one helper.
 */
import { CLAN_COSTS, Verdict } from "client/Scripts/Service/clanRules";
import { FriendState, TeamHandle, TeamRoleType } from "client/Scripts/Service/Constant";
import type { Invitee } from "client/Scripts/Service/routes/friend";
import { goods, pay } from "server/economy";
import { Refusal, type Call, type Routes } from "server/feature";
import { pageOf } from "server/fields";
import type { Clan, Member } from "./clan";
import { Places } from "server/features/places/places";
import { Clans } from "./clans";

const { Captain, SubCaptain, Elite, Normal } = TeamRoleType;
const DAYS_BETWEEN_HANDOVERS = 30;

export const routes: Routes = {
  "/team/get_members_info": ({ world, fields }) =>
    pageOf(world.part(Clans).get(fields.whole("tid")).ranked, fields).map(({ weekPower, ...member }) => ({
      ...member,
      week_power: weekPower,
    })),

  "/clan_api/get_member_role": ({ world, fields }) => ({
    role_array: world
      .part(Clans)
      .get(fields.whole("clan_id"))
      .ranked.map(({ uid, role }) => ({ uid, role })),
  }),

  "/team/get_apply_list": ({ world, uid, fields }) =>
    pageOf([...world.part(Clans).ledBy(uid, Elite).applicants], fields).map((other) =>
      world.players.seen(other, uid),
    ),

  "/team/join": ({ world, uid, fields }) => {
    const [clans, type] = [world.part(Clans), fields.whole("type")];
    // Leaving ignores `tid`, because `exit` finds the clan through the caller.
    if (type === TeamHandle.Join) clans.apply(uid, clans.get(fields.whole("tid")));
    else if (type === TeamHandle.Exit) clans.exit(uid);
    else throw new Refusal(400, "参数错误: type");
    return {};
  },

  "/team/manage": ({ world, uid, fields }) => {
    const [clans, type, target] = [world.part(Clans), fields.whole("type"), fields.whole("target_uid")];
    switch (type) {
      case Verdict.Approve:
      case Verdict.Refuse:
        // A smaller role number ranks higher, so `Elite` lets deputies and the captain answer as
        // well.
        clans.answer(clans.ledBy(uid, Elite), target, type === Verdict.Approve);
        break;
      case TeamHandle.Kick: {
        const clan = clans.ledBy(uid, SubCaptain);
        // `kick` has no checks of its own, so `subordinate` must first refuse outsiders and the
        // captain. Unlike `exit`, it starts no 24-hour wait.
        clans.kick(clan, subordinate(clan, target).uid);
        break;
      }
      case TeamHandle.Appoint: {
        const role = fields.whole("role");
        // `Captain` is left out because an appointment would make a second one; the lead changes
        // hands under `Transfer`.
        if (![SubCaptain, Elite, Normal].includes(role)) throw new Refusal(400, "参数错误: role");
        subordinate(clans.ledBy(uid, Captain), target).role = role;
        break;
      }
      case TeamHandle.Transfer: {
        const clan = clans.ledBy(uid, Captain);
        const heir = subordinate(clan, target);
        // `handOverDay` is the first day on which the lead may move again: after a transfer on day
        // 100 it is 130, so day 129 is refused and day 130 passes.
        if (world.calendar.today < clan.handOverDay) throw new Refusal(500, "转移后30天内不能再次移交");
        // The checks stand before the payment, so a refused transfer costs nothing.
        pay(world, uid, goods.diamonds(CLAN_COSTS.transfer));
        clan.handOverDay = world.calendar.today + DAYS_BETWEEN_HANDOVERS;
        // Both roles change together, so the clan keeps exactly one captain; the old one becomes a
        // plain member and may then leave.
        [clan.members.get(uid)!.role, heir.role] = [Normal, Captain];
        break;
      }
      default:
        throw new Refusal(400, "参数错误: type");
    }
    return {};
  },

  "/team/get_team_member_status": (call) => ({ status_infos: invitees(call) }),
  "/friend_api/get_clan_3v3_invite_user": (call) => ({ user_array: invitees(call) }),
};

/**
 * Finds the member a command is aimed at. It returns the clan's own object, so setting `role` on
 * it changes the clan. Captains who aim at themselves are refused here too.
 */
function subordinate(clan: Clan, uid: number): Member {
  const member = clan.members.get(uid);
  if (!member) throw new Refusal(500, "对方不在战队中");
  if (member.role === Captain) throw new Refusal(403, "你没有权限进行此操作");
  return member;
}

/** The other members, those who are online first. */
function invitees({ world, uid }: Call): Invitee[] {
  // Gives 0 or 1, so the difference puts offline members last; the sort is stable and keeps the
  // ranking within both groups.
  const isOffline = ({ status }: Invitee) => Number(status === FriendState.Offline);
  // A caller without a clan gets an empty list, not a refusal.
  return (world.part(Clans).of(uid)?.ranked ?? [])
    .filter((member) => member.uid !== uid)
    .map((member) => ({
      ...world.players.seen(member.uid, uid),
      status: world.part(Places).stateOf(member.uid),
    }))
    .toSorted((a, b) => isOffline(a) - isOffline(b));
}
