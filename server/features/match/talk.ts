import { DanmuScope } from "client/Scripts/Service/Constant";
import type { kmatch } from "client/Scripts/Service/protobuf";
import { Refusal } from "server/feature";
import type { World } from "server/world";
import { Games } from "./games";
import { membersOf, Teams } from "./teams";

/** Who hears a line: in a lobby the team; at a table the speaker's side, or everybody with the watchers. */
export function audienceOf(world: World, uid: number, { tid, rid, scene }: kmatch.SendMsgReq): number[] {
  const table = world.part(Games).find(rid);
  if (!table) return membersOf(world.part(Teams).ofMember(tid, uid));
  const players = table.state.seats.filter((seat) => table.has(seat.uid));
  const speaker = players.find((seat) => seat.uid === uid);
  if (!speaker && !table.watchers.has(uid)) throw new Refusal(500, "你不在这局游戏中");
  if (scene !== DanmuScope.Team) return [...players.map((seat) => seat.uid), ...table.watchers];
  return speaker ? players.filter(({ side }) => side === speaker.side).map((seat) => seat.uid) : [uid];
}
