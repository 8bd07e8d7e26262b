import { ClipPlayer, prefab, wire } from "engine";
import { breathe } from "client/start/Animation";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { PartyList } from "../Scripts/PartyList";

const $ = wire(PartyList);

export default prefab(
  PartyList,
  {},
  <node name="PartyList" size={[750, 1000]} anchor={[0.5, 1]}>
    {/* So high that short screens show it at once: there is more below. */}
    <Text name="title" text={DisplayNames.partyRooms} title fontSize={34} y={118} />
    <Picture name="empty" frame="Party|Texture/party" y={-302}>
      <Text text="还没有人开派对，来当第一个吧" title fontSize={36} y={-146} />
      <TextButton text="创建房间" color="green" size={[320, 104]} y={-228} click={$.onCreatePartyRoom}>
        <ClipPlayer clips={{ breathe }} playOnLoad />
      </TextButton>
    </Picture>
  </node>,
);
