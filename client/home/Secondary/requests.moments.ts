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
  InviteJoinAlert({ world, me }) {
    const teamInfo = world.part(Teams).create(FRIEND, GamePlayType.Diru, MatchType.Team, 2);
    world.push(me.uid, "kmatch.PushInviteFriend", { fromUid: FRIEND, teamInfo });
  },
  ChangeSeatAlert: (game) =>
    game.open("ChangeSeatAlert", { tid: 1, fromUid: FRIEND, nickname: "爱吃鱼的猫" }),
});
