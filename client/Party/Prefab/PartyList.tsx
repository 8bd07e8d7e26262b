/*
 * Lays out the party page: a title and a panel that invites the player to open the first room. The
 * panel's button goes through the wire to PartyList.onCreatePartyRoom.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { PartyList } from "../Scripts/PartyList";

const $ = wire(PartyList);

/**
 * The height of 1000 is only a start: PartyList sets it from the stage on load and on each resize.
 */
export default prefab(
  PartyList,
  {},
  <node name="PartyList" size={[750, 1000]} anchor={[0.5, 1]}>
    <Text name="title" text={DisplayNames.partyRooms} title fontSize={32} y={70} />
    <Picture name="empty" frame="Common|Texture/panel" sliced size={[702, 200]} y={-84}>
      <Picture frame="Party|Texture/party" x={-250} y={4} />
      <Text text="还没有人开派对，来当第一个吧" fontSize={28} size={[430, 44]} x={60} y={44} />
      <TextButton text="创建房间" color="green" size={[240, 80]} x={60} y={-34} click={$.onCreatePartyRoom} />
    </Picture>
  </node>,
);
