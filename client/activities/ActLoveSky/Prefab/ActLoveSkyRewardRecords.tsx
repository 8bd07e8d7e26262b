import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { EmptyTip, ScrollBox } from "client/Common/Blocks/lists";
import { Text } from "client/Common/Blocks/text";
import { theme } from "../Blocks/star";
import { ActLoveSkyRewardRecords } from "../Scripts/ActLoveSkyRewardRecords";

const $ = wire(ActLoveSkyRewardRecords);

export default prefab(
  ActLoveSkyRewardRecords,
  {},
  <PosterPopup theme={theme} title="星辰值明细" height={760}>
    <Text label={$.summary} bold fontSize={27} color={0x7c57c9} size={[550, 40]} y={288} />
    <ScrollBox name="log" size={[560, 580]} y={-44}>
      <Text label={$.log} fontSize={25} lineHeight={36} align="left" overflow="grow" size={[540, 36]} />
    </ScrollBox>
    <EmptyTip node={$.placeholder} picture="Activity|Texture/nobody" text="暂无记录" />
  </PosterPopup>,
);
