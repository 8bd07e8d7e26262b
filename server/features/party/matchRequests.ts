/*
 * Starts and cancels a player's search for a game, for one room type only, and leaves the
 * searching itself to `Searches`.
 */
import { BetLevel } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Refusal, type Handlers } from "server/feature";
import { Places } from "server/features/places/places";
import { Searches } from "./searches";

const matching: Handlers = {
  "tmproom.StartMatchRsp": ({ world, uid, message: { roomType, betLevel } }) => {
    if (roomType !== tmproom.RoomType.RodUro) throw new Refusal(400, "参数错误: room_type");
    const searches = world.part(Searches);
    // Comes before `start`, so a refusal here leaves no search begun.
    world.part(Places).checkFree(searches.companyOf(uid), uid);
    // A missing or zero bet level counts as `Level2`.
    searches.start(uid, betLevel || BetLevel.Level2);
  },
  "tmproom.CancelMatchRsp": ({ world, uid }) => world.part(Searches).giveUp(uid),
};

export const requests = { tmproom: matching };
