import { tmproom } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { voip } from "client/Scripts/Utils/Voip2";
import { genVoipRid, VoipScene, voipState } from "client/Scripts/Utils/VoipState";

function currentRoom() {
  const { roomInfo } = PartyStore;
  return roomInfo.rid > 0 ? roomInfo : null;
}

/** Back to the voices of the party room that the player was in before this start. False when there is none. */
export async function rejoinPartyRoom(): Promise<boolean> {
  const room = currentRoom();
  if (!room) return false;
  if (room.owner > 0) return true;
  if (!(await PartyStore.syncRoomInfo(room.rid))) return false;
  const channel = genVoipRid(PartyStore.roomInfo.rid, VoipScene.Party);
  const { mic, ear } = voipState.get(VoipScene.Party);
  voip.joinRoom(channel, mic, ear);
  if (!PartyStore.isSit) voip.micOff(channel);
  if (PartyStore.isForbidSpeak) voip.micDisabled(channel);
  else voip.micEnable(channel);
  return true;
}

/** A party room has sounds of its own. */
export function playHomeBgm(): void {
  const room = currentRoom();
  if (!room) BgmMgr.playBgm(EAudioBgmName.MainBgm);
  else if (room.roomType === tmproom.RoomType.RodUro) BgmMgr.playBgm(EAudioBgmName.RodUroBgm);
  else BgmMgr.stopBgm();
}
