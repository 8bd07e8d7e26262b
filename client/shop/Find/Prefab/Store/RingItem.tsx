/*
 * Fills the shared goods card for a ring. It gets two handlers, one to preview the ring and one to
 * purchase it, plus a purchased mark that the script reaches through a ref.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { GoodsCard } from "../../Blocks/goods";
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
    price={$.price}
    buy={$.onPurchase}
    obtainText="活动获取"
  >
    <Picture ref={$.purchased} name="purchased" frame="Find|Texture/Store/purchased" x={-56} y={132} />
  </GoodsCard>,
);
