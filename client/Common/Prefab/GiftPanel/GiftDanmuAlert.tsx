/*
 * Lays out the dialog for the words that go with a gift. The text stays in the wired input box,
 * from which GiftDanmuAlert can read it when the send button calls onBtnClick; closing the popup
 * calls close instead. The message is optional, as the placeholder tells the player.
 */
import { EditBox, prefab, wire } from "engine";
import { TextButton } from "../../Blocks/buttons";
import { Picture } from "../../Blocks/picture";
import { Popup, Shade } from "../../Blocks/popup";
import { INK, Text } from "../../Blocks/text";
import { GiftDanmuAlert } from "../../Scripts/Gift/GiftDanmuAlert";

const $ = wire(GiftDanmuAlert);

export default prefab(
  GiftDanmuAlert,
  {},
  <node name="GiftDanmuAlert" size={[600, 460]}>
    <Shade />
    <Popup name="panel" title="填写赠言" size={[600, 460]} close={$.close}>
      <Text text="全服玩家将会看到礼物的赠言" y={122} />
      <Picture name="ground" frame="Common|Texture/input" sliced size={[480, 92]} y={26}>
        <node name="box" size={[430, 64]} color={INK}>
          <EditBox ref={$.input} fontSize={30} maxLength={20} placeholder="请输入赠言(选填，限6字)" />
        </node>
      </Picture>
      <TextButton name="send" text="赠送" size={[300, 100]} y={-112} click={$.onBtnClick} />
    </Popup>
  </node>,
);
