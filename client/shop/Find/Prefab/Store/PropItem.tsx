/*
 * Fills the shop's goods card for a prop, driven by a component that belongs to the home reward
 * scripts.
 */
import { prefab, wire } from "engine";
import { PropItem } from "client/home/Home/Scripts/Reward/PropItem";
import { GoodsCard } from "../../Blocks/goods";

const $ = wire(PropItem);

export default prefab(
  PropItem,
  {},
  <GoodsCard
    name="PropItem"
    click={$.onShowPropDialog}
    title={$.title}
    picture={$.picture}
    pictureSide={140}
    price={$.price}
    obtainText="活动获得"
  />,
);
