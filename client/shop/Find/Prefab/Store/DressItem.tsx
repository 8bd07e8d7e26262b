import { prefab, ProgressBar, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { GoodsCard, PriceButton } from "../../Blocks/goods";
import { DressItem } from "../../Scripts/Store/DressItem";

const $ = wire(DressItem);

export default prefab(
  DressItem,
  {},
  <GoodsCard
    name="DressItem"
    click={$.onShowDressDialog}
    title={$.title}
    picture={$.picture}
    pictureSide={172}
    obtain={$.obtain}
    obtainText="活动获得"
  >
    <PriceButton price={$.price} y={-108} />
    <Picture name="fragments" frame="Common|Texture/bar" sliced size={[148, 30]} y={-20} active={false}>
      <ProgressBar ref={$.fragments} length={138} />
      <Picture
        frame="Common|Texture/bar_green"
        sliced
        size={[138, 20]}
        anchor={[0, 0.5]}
        x={-69}
        sprite={wire(ProgressBar).bar}
      />
      <Text label={$.fragmentLabel} bold fontSize={20} color={0xffffff} edge={2} />
    </Picture>
    <Picture ref={$.ownedMark} name="owned" frame="Find|Texture/Store/owned" x={-56} y={132} />
  </GoodsCard>,
);
