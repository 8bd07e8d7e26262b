/*
 * Draws a PropItem component as a wide plate with the picture on the left and the title and price
 * on the right. The script is the same one that drives the prop card, so a change to it reaches
 * both layouts. The price button has no handler here; the tap belongs to the plate.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { PriceButton } from "client/Common/Blocks/price";
import { Text } from "client/Common/Blocks/text";
import { PropItem } from "client/home/Home/Scripts/Reward/PropItem";

const $ = wire(PropItem);

/** A team's treasure box, as large as the few of them allow. */
export default prefab(
  PropItem,
  {},
  <PictureButton
    name="TeamBox"
    frame="Find|Texture/Treasure/plate"
    size={[684, 264]}
    click={$.onShowPropDialog}
  >
    <Picture name="picture" size={[210, 210]} x={-203} y={8} sprite={$.picture} />
    <Text name="title" label={$.title} title fontSize={46} size={[380, 64]} x={112} y={44} />
    <PriceButton price={$.price} size={[240, 80]} x={112} y={-50} />
  </PictureButton>,
);
