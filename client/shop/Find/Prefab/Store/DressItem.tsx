/*
 * Fills the shared goods card for a dress, adding a fragment bar with its own label and an owned
 * mark. The bar starts inactive, so it stays hidden until code activates it; the mark is reached
 * through a ref.
 */
import { prefab, wire } from "engine";
import { Bar } from "client/Common/Blocks/bar";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { GoodsCard } from "../../Blocks/goods";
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
    price={$.price}
    obtainText="活动获得"
  >
    <Bar name="fragments" bar={$.fragments} fill="green" width={148} height={30} y={-20} active={false}>
      <Text label={$.fragmentLabel} bold fontSize={20} color={0xffffff} edge={2} />
    </Bar>
    <Picture ref={$.ownedMark} name="owned" frame="Find|Texture/Store/owned" x={-56} y={132} />
  </GoodsCard>,
);
