/*
 * Builds a table of named acts by which one uid can affect the player, from the state of the
 * server's world at the moment of the call. The player's team, room and table are looked up first,
 * and each one found adds the acts that fit this uid's part in it. An act is a function that runs
 * only when it is handed the friend. Company builds the table once to draw a name and again just
 * before acting, so a name that is gone by then is skipped.
 */
import { BetLevel, GamePlayType, GiftSource, MatchType, SendGiftType } from "client/Scripts/Service/Constant";
import { tmproom, type kmatch } from "client/Scripts/Service/protobuf";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import type { Chance } from "server/chance";
import { Games } from "server/features/match/games";
import { seatOf, Teams } from "server/features/match/teams";
import type { Room } from "server/features/party/room";
import { Rooms } from "server/features/party/rooms";
import type { World } from "server/world";
import type { Other } from "../Other";
import { tiesTo } from "./ties";

type Act = (friend: Other) => Promise<unknown>;
/**
 * Company finds acts by these names and gives those that begin with "starts" six times the weight,
 * so a new name can change how often an act happens.
 */
export type Acts = Record<string, Act>;

const ROSE = 2001;
const [{ Diru, Angry }, { Chat, FindMate, DiziVive, RodUro }] = [GamePlayType, tmproom.RoomType];
const { Single, Team, Team3v3, SingleRoom, TeamRoom } = MatchType;
const TEAMS = [
  { gameType: Diru, matchType: Team, betLevel: BetLevel.Level2 },
  { gameType: Diru, matchType: Team3v3, betLevel: BetLevel.Level2 },
  { gameType: Diru, matchType: Single, betLevel: BetLevel.Level2 },
  { gameType: Angry, matchType: Single, betLevel: BetLevel.Level2 },
  { gameType: Diru, matchType: SingleRoom, betLevel: 0 },
  { gameType: Diru, matchType: TeamRoom, betLevel: 0 },
];

/**
 * What this friend can do to the player now, by the place that they share or do not share; and the player himself on
 * another device.
 */
export function actsOf(world: World, player: number, uid: number, chance: Chance): Acts {
  const team = world
    .part(Teams)
    .all()
    .find((one) => seatOf(one, player));
  const room = world.part(Rooms).of(player);
  const table = world.part(Games).tableOf(player);
  // A condition that fails spreads nothing, so its acts are simply absent. Where two parts use the
  // same name, the later one wins.
  return {
    ...(uid !== player && callsTo(player, world.whereabouts(uid).team_info.tid, chance)),
    ...tiesTo(world, player, uid),
    ...(team && inTeam(team, player, uid)),
    ...(room && inRoom(room, player, uid)),
    ...(table?.has(uid) && { "leaves the table": async () => table.leave(uid) }),
  };
}

/** These reach the player anywhere. */
function callsTo(player: number, tid: number, chance: Chance): Acts {
  return {
    "invites to a team": async (friend) => {
      // With tid 0 a team is created and its new tid goes into the invitation; with tid 57
      // `created` is false and 57 itself is used.
      const created = !tid && (await friend.ask("kmatch.CreateTeamReq", chance.pick(TEAMS)));
      const team = created ? created.teamInfo!.tid : tid;
      await friend.ask("kmatch.InviteFriendReq", { tid: team, targetUid: player });
    },
    "invites to a party": async (friend) => {
      // Company has just set rid from the world, so an empty one means that a party must be
      // created before anyone can be invited to it.
      if (!friend.rid) {
        const look = { roomName: "进来坐坐", roomType: chance.pick([Chat, FindMate, DiziVive, RodUro]) };
        friend.rid = (await friend.ask("tmproom.CreateRoomReq", look)).roomInfo!.rid;
      }
      await friend.ask("chat.SendRoomInviteReq", { targetUid: player, rid: friend.rid });
    },
    "sends a gift": (friend) => {
      const order = { gift_id: ROSE, num: 1, send_type: GiftSource.Buy, rec_type: SendGiftType.User };
      return friend.post("/user_api/send_gift", { ...order, to_uid: player });
    },
  };
}

function inTeam(team: kmatch.TeamInfo, player: number, uid: number): Acts {
  const { tid, matchType } = team;
  // Somebody outside the team can only join it; the acts below need a seat.
  if (!seatOf(team, uid)) return { "joins the team": (friend) => friend.ask("kmatch.JoinTeamReq", { tid }) };
  // Cannot be missing, because actsOf passes only a team in which the player has a seat.
  const { seatNum } = seatOf(team, player)!;
  return {
    "leaves the team": (friend) => friend.ask("kmatch.ExitTeamReq", { tid }),
    "gets ready": (friend) => friend.ask("kmatch.ReadyReq", { tid, isReady: true }),
    "asks for the player's seat": (friend) => friend.ask("kmatch.SwitchSeatReq", { tid, seatNum }),
    "stops the search": (friend) => friend.ask("kmatch.CancelMatchReq", { tid }),
    ...(team.owner === uid && {
      "starts the game": (friend) =>
        friend.ask(TeamHelper.isRoom(matchType) ? "kmatch.StartGameReq" : "kmatch.StartMatchReq", { tid }),
      "throws the player out of the team": (friend) =>
        friend.ask("kmatch.KickUserReq", { tid, kickUid: player }),
    }),
  };
}

function inRoom(room: Room, player: number, uid: number): Acts {
  if (!room.members.has(uid))
    return {
      "comes to the party": (friend) => {
        // The request names no room, so rid has to be set before it is sent.
        friend.rid = room.rid;
        return friend.ask("tmproom.EnterRoomReq", {});
      },
    };
  // Undefined while the player has no seat, and then the two acts on the seat are left out.
  const seatNum = room.seatOf(player)?.seatNum;
  // The opposite of the ban as it stands when the table is built: a player who may speak gets
  // true, a banned one false.
  const isForbid = !room.seatOf(player)?.isForbidSpeak;
  return {
    "leaves the party": (friend) => friend.ask("tmproom.ExitRoomReq", {}),
    "joins the party's game": (friend) => friend.ask("tmproom.JoinGameReq", {}),
    "leaves the party's game": (friend) => friend.ask("tmproom.LeaveGameReq", {}),
    "is ready for the party's game": (friend) => friend.ask("tmproom.GameReadyReq", {}),
    // Whoever joined first leads a game of RodUro, and the owner one of DiziVive.
    "starts the party's game": (friend) => friend.ask("tmproom.StartGameReq", {}),
    "starts the party's search": (friend) => friend.ask("tmproom.StartMatchReq", { roomType: RodUro }),
    ...(room.owner === uid && {
      "throws the player out of the party": (friend) =>
        friend.ask("tmproom.KickUserReq", { uidList: [player] }),
    }),
    ...(room.owner === uid &&
      seatNum && {
        "lifts the player off the seat": (friend) => friend.ask("tmproom.ForceUnSitReq", { seatNum }),
        "turns the player's ban from speaking": (friend) =>
          friend.ask("tmproom.ForbidSpeakReq", { seatNum, isForbid }),
      }),
  };
}
