/*
 * Lays out a tile for a prop, with its title, picture and price; the whole tile is one button that
 * leads to onShowPropDialog.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PropItem } from "../../Scripts/Reward/PropItem";

const $ = wire(PropItem);

/**
 * The main picture has no frame of its own and depends on the script for one. The price icon
 * begins as team_coin, but its sprite is wired too, so another currency can take its place.
 */
export default prefab(
  PropItem,
  {},
  <PictureButton frame="Common|Texture/panel" sliced size={[220, 284]} click={$.onShowPropDialog}>
    <Text name="title" label={$.title} bold fontSize={28} size={[196, 40]} y={108} />
    <Picture name="picture" size={[128, 128]} y={18} sprite={$.picture} />
    <Picture name="price" frame="Common|Texture/button_orange" sliced size={[184, 64]} y={-92}>
      <Picture
        name="icon"
        frame="Common|Texture/team_coin"
        size={[40, 40]}
        x={-48}
        y={3}
        sprite={$.priceIcon}
      />
      <Text name="amount" label={$.price} title fontSize={28} size={[100, 44]} x={20} y={3} />
    </Picture>
  </PictureButton>,
);
