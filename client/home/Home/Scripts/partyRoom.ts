import { tmproom } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { followServer } from "client/Scripts/Whereabouts/whereabouts";

function currentRoom() {
  const { roomInfo } = PartyStore;
  return roomInfo.rid > 0 ? roomInfo : null;
}

/** Syncs the party room that the player was in before this start. True while he is in a room that is known. */
export async function rejoinPartyRoom(): Promise<boolean> {
  const room = currentRoom();
  const isSynced = !room || room.owner > 0 || (await PartyStore.syncRoomInfo(room.rid));
  if (!isSynced && currentRoom() && !PartyStore.isEntering) void followServer();
  return !!currentRoom()?.owner;
}

/** Plays the home music, unless the player is in a party room: that has its own music or none. */
export function playHomeBgm(): void {
  const room = currentRoom();
  if (!room) BgmMgr.playBgm(EAudioBgmName.MainBgm);
  else if (room.roomType === tmproom.RoomType.RodUro) BgmMgr.playBgm(EAudioBgmName.RodUroBgm);
  else BgmMgr.stopBgm();
}
