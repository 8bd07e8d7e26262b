import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { GoodsCard, PriceButton } from "../../Blocks/goods";
import { RingItem } from "../../Scripts/Store/RingItem";

const $ = wire(RingItem);

export default prefab(
  RingItem,
  {},
  <GoodsCard
    name="RingItem"
    click={$.onPreview}
    title={$.title}
    picture={$.picture}
    pictureSide={152}
    obtain={$.obtain}
    obtainText="活动获取"
  >
    <PriceButton price={$.price} click={$.onPurchase} y={-108} />
    <Picture ref={$.purchased} name="purchased" frame="Find|Texture/Store/purchased" x={-56} y={132} />
  </GoodsCard>,
);
