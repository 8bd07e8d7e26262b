/*
 * Shows the prizes of the weekly board in a popup, one row for each group of places. The content
 * is fixed text, and InviteRewardAlert is wired just for the popup and its closing.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { InviteRewardAlert } from "../../Scripts/InviteFriend/popups";

const $ = wire(InviteRewardAlert);

/**
 * Medal, places, goods and the days of the avatar frame. These are texts to read and grant
 * nothing, so they have to be kept in step with the real prizes by hand.
 */
const prizes = [
  ["Common|Texture/medal_gold", "第1名", "40钻石 + 25钥匙", 30],
  ["Common|Texture/medal_silver", "第2~3名", "1500金币 + 15钥匙", 15],
  ["Common|Texture/medal_bronze", "第4~5名", "1000金币 + 10钥匙", 7],
] as const;

/**
 * Rows are 158 apart, at 112, -46 and -204. A fourth would be centred at -362, below the dialog's
 * edge at -330.
 */
export default prefab(
  InviteRewardAlert,
  {},
  <node name="InviteRewardAlert">
    <Shade />
    <Popup ref={$.content} name="content" title="榜单奖励" size={[640, 660]} close={$.close}>
      <Text text="喵币榜前五名可获得以下奖励" bold y={232} />
      {prizes.map(([medal, places, goods, days], index) => (
        <Picture frame="Common|Texture/row" sliced size={[560, 146]} y={112 - index * 158}>
          <Picture frame={medal} size={[80, 80]} x={-200} y={18} />
          <Text text={places} bold fontSize={25} x={-200} y={-44} />
          <Text text={goods} bold fontSize={30} anchor={[0, 0.5]} x={-108} y={24} />
          <Text
            text={`电音之喵头像框 ${days}天`}
            fontSize={26}
            color={0x7c57c9}
            anchor={[0, 0.5]}
            x={-108}
            y={-24}
          />
        </Picture>
      ))}
    </Popup>
  </node>,
);
