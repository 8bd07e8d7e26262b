import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { DeviceState } from "client/Scripts/Utils/Voip2";
import { isUnanswered } from "client/Scripts/ZozAdaptor/PendingAnswers";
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
    showRefusal(refusal, "进入房间失败");
    // The old room's pushes were not heeded meanwhile.
    if (isUnanswered(refusal)) askWhereabouts();
    else PartyStore.syncRoomInfo();
  });
  if (!answer) return false;

  PartyStore.clearRoomInfo();
  PartyStore.setRoomInfo(answer.body.roomInfo ?? { rid });
  // A player who has a seat already joins with the microphone on.
  PartyStore.joinVoice(PartyStore.isSit ? DeviceState.On : DeviceState.Off);
  PartyStore.pushHint(ConfigStore.getRoomProtocol());
  if (!StorageUtil.getItem(StorageType.HadSat)) PartyStore.pushHint("点击空麦位可上麦交流");
  return true;
});

/** For a request without an answer: the server may have moved the player into a room all the same. */
export async function askWhereabouts(): Promise<void> {
  const before = PartyStore.rid;
  const [error, state] = await Api.getUserGameState({ uid: Account.getUid() });
  // Meanwhile the player may have gone on to another room.
  if (error || PartyStore.isEntering || PartyStore.rid !== before) return;
  const rid = state.party_info?.rid ?? 0;
  if (before && rid === before) return void (await PartyStore.syncRoomInfo());
  if (before) {
    uiManager.closeFrom(UI.Party);
    PartyStore.leaveRoom();
  }
  await PartyStore.recoverRoom(rid);
}
