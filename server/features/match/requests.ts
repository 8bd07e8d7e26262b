/*
 * Carries out what players ask of their team: seats, invitations, readiness, search, game start
 * and chat. The tid in a message is checked by ofMember or ofOwner, which throw a Refusal before
 * the team is changed. Teams then makes the change and pushes the team to its members, which is
 * why several handlers answer nothing themselves. Joining, creating and starting go through
 * Places, which gets the actual step as a callback.
 */
import { kmatch } from "client/Scripts/Service/protobuf";
import { Refusal, type Handlers } from "server/feature";
import { Places } from "server/features/places/places";
import type { World } from "server/world";
import { Games } from "./games";
import { Matching } from "./matching";
import { admit } from "./stakes";
import { audienceOf } from "./talk";
import { membersOf, reseat, seatOf, Teams } from "./teams";

const { UserState } = kmatch;

const match: Handlers = {
  "kmatch.SyncTeamRsp": ({ world, uid, message }) => ({
    teamInfo: world.part(Teams).ofMember(message.tid, uid),
  }),
  "kmatch.CreateTeamRsp": ({ world, uid, message: { gameType, matchType, betLevel } }) => {
    // Only handed over here: the team comes into being when joinTeam calls this. Teams.create also
    // takes the player out of any former team.
    const create = () => world.part(Teams).create(uid, gameType, matchType, betLevel);
    return { teamInfo: world.part(Places).joinTeam(uid, create) };
  },
  "kmatch.JoinTeamRsp": ({ world, uid, message }) => ({ teamInfo: join(world, uid, message.tid) }),
  "kmatch.ExitTeamRsp": ({ world, uid, message }) => {
    const teams = world.part(Teams);
    // The lookup is what refuses an outsider, since leave returns silently for someone without a
    // seat.
    const team = teams.ofMember(message.tid, uid);
    teams.leave(team, uid);
    // For the player's other devices.
    world.push(uid, "kmatch.PushTeamUpdate", { teamInfo: team });
  },
  "kmatch.ChangeTeamTypeRsp": ({ world, uid, message }) => {
    const teams = world.part(Teams);
    const team = teams.ofOwner(message.tid, uid);
    // Throws before it changes anything if either type is no room, the team is busy or too many
    // sit in it. It pushes nothing, so tell has to follow.
    reseat(team, message.matchType);
    teams.tell(team);
    return { teamInfo: team };
  },
  "kmatch.ReadyRsp": ({ world, uid, message }) => {
    const teams = world.part(Teams);
    world.part(Places).getReady(uid);
    // Unready makes mark work out the team's state afresh, which takes a searching team out of
    // Matching; Ready lets the search go on.
    const state = message.isReady ? UserState.Ready : UserState.Unready;
    teams.mark(teams.ofMember(message.tid, uid), [uid], state);
  },
  "kmatch.KickUserRsp": ({ world, uid, message: { tid, kickUid } }) => {
    const teams = world.part(Teams);
    const team = teams.ofOwner(tid, uid);
    // Zero has to be caught first: empty seats carry uid 0, so seatOf would find one and let the
    // kick pass.
    if (!kickUid || kickUid === uid || !seatOf(team, kickUid)) throw new Refusal(500, "对方已离开");
    teams.leave(team, kickUid);
    for (const member of membersOf(team))
      world.push(member, "kmatch.PushKickUser", { teamInfo: team, kickUid });
    // The kicked player is told of an empty team.
    world.push(kickUid, "kmatch.PushKickUser", { teamInfo: { tid: 0 }, kickUid });
  },

  "kmatch.SwitchSeatRsp": ({ world, uid, message }) => {
    const teams = world.part(Teams);
    // An empty seat is taken at once. For a taken one this only sends the question, which
    // AcceptSwitchRsp settles.
    teams.moveTo(teams.ofMember(message.tid, uid), uid, message.seatNum);
  },
  "kmatch.AcceptSwitchRsp": ({ world, uid, message: { tid, fromUid, isAccept } }) => {
    const teams = world.part(Teams);
    teams.answerWish(teams.ofMember(tid, uid), uid, fromUid, isAccept);
  },
  "kmatch.InviteFriendRsp": ({ world, uid, message: { tid, targetUid } }) => {
    const teamInfo = world.part(Teams).ofMember(tid, uid);
    world.push(targetUid, "kmatch.PushInviteFriend", { teamInfo, fromUid: uid });
  },
  "kmatch.AcceptInviteRsp": ({ world, uid, message: { tid, fromUid, isAccept } }) => {
    // Joining comes first, so if it is refused the inviter hears of no acceptance. A declined
    // invitation answers null as the team.
    const teamInfo = isAccept ? join(world, uid, tid) : null;
    world.push(fromUid, "kmatch.PushAcceptInvite", { acceptUid: uid, isAccept });
    return { teamInfo };
  },

  "kmatch.StartMatchRsp": ({ world, uid, message }) => {
    const team = world.part(Teams).ofOwner(message.tid, uid);
    world.part(Games).admit(team);
    // Coins may have changed since the members joined, so each is measured against the stake
    // again; one who fails stops the search for the whole team.
    for (const member of membersOf(team)) admit(world.players.get(member), team.betLevel);
    return { expectTimeSec: world.part(Places).gather(team, () => world.part(Matching).start(team)) };
  },
  "kmatch.CancelMatchRsp": ({ world, uid, message }) => {
    const teams = world.part(Teams);
    teams.setMatching(teams.ofMember(message.tid, uid), false);
  },
  "kmatch.StartGameRsp": ({ world, uid, message }) => {
    const team = world.part(Teams).ofOwner(message.tid, uid);
    world.part(Places).gather(team, () => world.part(Games).beginRoom(team));
  },
  "kmatch.SendMsgRsp": ({ world, uid, message }) => {
    const { nickname, avatar } = world.players.get(uid);
    // The sender's fields come after the spread, so they replace fields of the same name in the
    // message.
    const line = { ...message, sendUid: uid, sendNick: nickname, avatar };
    for (const hearer of audienceOf(world, uid, message)) world.push(hearer, "kmatch.PushSendMsg", line);
    return { msgContent: message.msgContent };
  },
};

export const requests = { match };

function join(world: World, uid: number, tid: number): kmatch.TeamInfo {
  return world.part(Places).joinTeam(uid, () => world.part(Teams).join(tid, uid));
}
