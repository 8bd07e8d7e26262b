import { tmproom } from "client/Scripts/Service/protobuf";
import { Refusal, type Handlers } from "server/feature";

const party: Handlers = {
  // Nobody can open a room yet.
  "tmproom.GetRoomListRsp": () => ({ roomList: [] }),
  "tmproom.QuickEnterRsp": () => {
    throw new Refusal(500, "暂时没有可以加入的房间");
  },

  "tmproom.StartMatchRsp": ({ world, uid, message: { roomType, betLevel } }) => {
    if (roomType !== tmproom.RoomType.RodUro) throw new Refusal(400, "参数错误: room_type");
    const startMatchTime = Math.floor(Date.now() / 1000);
    const match_info = { game_type: roomType, bet_level: betLevel || 2, update_time: startMatchTime };
    Object.assign(world.whereabouts(uid), { match_info });
    world.push(uid, "tmproom.PushStartMatch", { startMatchTime });
  },
  /** Also where nobody searches. */
  "tmproom.CancelMatchRsp": ({ world, uid }) => {
    const place = world.whereabouts(uid);
    if (!place.match_info) return;
    delete place.match_info;
    world.push(uid, "tmproom.PushCancelMatch", {});
  },
};

export const requests = { tmproom: party };
