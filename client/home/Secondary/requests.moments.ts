/*
 * Brings up the popups for joining a room, for an invitation and for a change of seats.
 */
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { BOTS } from "server/bots";
import { Teams } from "server/features/match/teams";
import { moments } from "testing/moments";

const FRIEND = BOTS[0]!;

export default moments({
  async JoinRoomAlert(game) {
    await game.open("JoinRoomAlert");
    for (const digit of "207") await game.tap(`panel/key${digit}`);
  },
  // The world pushes the invitation itself, so the friend needs no connection here.
  InviteJoinAlert({ world, me }) {
    const teamInfo = world.part(Teams).create(FRIEND, GamePlayType.Diru, MatchType.Team, 2);
    world.push(me.uid, "kmatch.PushInviteFriend", { fromUid: FRIEND, teamInfo });
  },
  async ChangeSeatAlert(game) {
    const friend = await game.other(FRIEND);
    const room = { gameType: GamePlayType.Diru, matchType: MatchType.SingleRoom, betLevel: 0 };
    const { tid } = (await friend.ask("kmatch.CreateTeamReq", room)).teamInfo!;
    await friend.ask("kmatch.InviteFriendReq", { tid, targetUid: game.uid });
    // The player must sit in the friend's room before the friend can ask him for his seat.
    await game.tap("同意");
    await friend.ask("kmatch.SwitchSeatReq", { tid, seatNum: 2 });
    await game.until("ChangeSeatAlert");
  },
});
