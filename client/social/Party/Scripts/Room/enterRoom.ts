import { runInAction } from "mobx";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { DeviceState } from "client/Scripts/Utils/Voip2";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";

/**
 * True when the player is in that room afterwards; a refusal leaves everything as it was. One entry at a time: a
 * slow one outlasts the view manager's own guard.
 */
export const enterRoom = noRepeat()(async function (rid: number, source: string = ""): Promise<boolean> {
  const before = PartyStore.rid;
  if (rid && rid === before) return true;
  // The room's pushes may come before its answer.
  PartyStore.setPartialRoomInfo({ rid });
  PartyStore.isEntering = true;
  const request = SocketParty.enterRoom({ rid, source }).finally(() => (PartyStore.isEntering = false));
  const answer = await request.catch((refusal: unknown) => {
    PartyStore.setPartialRoomInfo({ rid: before });
    SocketParty.setRid(before);
    PartyStore.rejoinVoice();
    showRefusal(refusal, "进入房间失败");
  });
  if (!answer) return false;

  runInAction(() => {
    PartyStore.clearRoomInfo();
    PartyStore.setRoomInfo(answer.body.roomInfo ?? { rid });
  });
  // A player who has a seat already joins with the microphone on.
  PartyStore.joinVoice(PartyStore.isSit ? DeviceState.On : DeviceState.Off);
  PartyStore.pushHint(ConfigStore.getRoomProtocol());
  if (!StorageUtil.getItem(StorageType.HadSat)) PartyStore.pushHint("点击空麦位可上麦交流");
  return true;
});
