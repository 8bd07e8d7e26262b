/*
 * Builds the view that lays out a teammate's hand on a plate, with a title and a line for an empty
 * hand. The card list starts at width 0 and grows with the cards put in it. The empty line starts
 * active, so the script must hide it when there are cards. The closing area is the last child and
 * covers everything, so a tap on a card closes the view as well.
 */
import { Button, Layout, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { MateHandCards } from "../../Scripts/Views/MateHandCards";

const $ = wire(MateHandCards);

export default prefab(
  MateHandCards,
  {},
  <node name="MateHandCards">
    <Shade />
    <Picture name="plate" frame="Common|Texture/popup_blue" sliced size={[744, 400]} y={40} />
    <Picture name="ribbon" frame="Common|Texture/ribbon_blue" sliced size={[560, 84]} y={234}>
      <Text name="Title" title text="队友的手牌" fontSize={40} size={[420, 56]} y={8} label={$.title} />
    </Picture>
    <node name="CardList" size={[0, 248]} y={32}>
      <Layout ref={$.cardList} fitContent />
    </node>
    <Text ref={$.emptyPlaceHolder} name="empty" bold text="队友没有手牌了" fontSize={34} y={36} />
    <Text name="hint" text="点击其他区域关闭" color={0xffffff} y={-210} />
    <node name="close" size={[3000, 3000]}>
      <Button click={$.close} transition="none" />
    </node>
  </node>,
);
