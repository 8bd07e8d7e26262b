/*
 * Builds the popup that explains the PLUS privileges: a paragraph, a box with the player's own
 * 30-day spending and a note, stacked in a column. The component VipPlusExplain fills the box and
 * decides whether it is shown.
 */
import { BlockInput, Layout, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { VipPlusExplain } from "../Scripts/previews";

const $ = wire(VipPlusExplain);

const SIZE = [660, 640] as const;
/**
 * The width is fixed at 560 and the height starts at 0, since the text grows to fit its lines. The
 * column then takes its height from its content, so longer wording needs no new positions.
 */
const paragraph = { align: "left", overflow: "grow", size: [560, 0] } as const;

export default prefab(
  VipPlusExplain,
  {},
  <node name="VipPlusExplain" size={SIZE}>
    <Popup name="panel" title="PLUS权益说明" size={SIZE} close={$.close}>
      <BlockInput />
      <node name="texts" size={[560, 0]} y={-14}>
        <Layout kind="column" gapY={24} fitContent />
        <Text
          text="PLUS权益为闪电狐内的稀缺权益，需要玩家达到对应大明星等级，且在过去30天消耗的钻石数达标后才能激活。 权益实时生效，若用户在当前时刻计算的过去30天消耗钻石数不达标，则权益失效。"
          fontSize={26}
          lineHeight={40}
          {...paragraph}
        />
        <Picture ref={$.periodBox} frame="Common|Texture/row_yellow" sliced size={[560, 72]}>
          <Text bold fontSize={26} size={[520, 40]} y={2} label={$.periodLabel} />
        </Picture>
        <Text
          text="注：若用户设置uid靓号之后，连续90天未再次激活uid靓号权益，系统将会回收已选择的uid靓号，用户后续再激活uid靓号权益时，需重新选择新的uid靓号。"
          fontSize={24}
          lineHeight={36}
          color={FAINT}
          {...paragraph}
        />
      </node>
    </Popup>
  </node>,
);
