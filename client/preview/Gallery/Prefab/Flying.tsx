/*
 * Offers buttons that set off flying lines, announcements, entrances and gifts over a picture of a
 * room. FlyingDemo does the work and gets the node for entrances.
 */
import { Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { MaskPro } from "client/Scripts/Component/MaskPro";
import { FlyingDemo } from "../Scripts/FlyingDemo";

const $ = wire(FlyingDemo);

/**
 * The entrances lie beside the room node and not in it, so its mask does not cut them. The buttons
 * fill their grid exactly: three of 210 and two gaps of 15 make 660. The gift buttons share onGift
 * and differ in their data, which arrives as text.
 */
export default prefab(
  FlyingDemo,
  {},
  <Picture name="Flying" frame="Common|Texture/panel" sliced size={[710, 460]}>
    <node name="room" size={[660, 210]} y={98}>
      <MaskPro />
      <Picture frame="Common|Texture/table" size={[750, 812]} />
    </node>
    <node ref={$.entrances} name="entrances" size={[700, 0]} y={98}>
      <Layout kind="column" fitContent />
    </node>
    <node name="buttons" size={[660, 0]} y={-110}>
      <Layout kind="grid" columns={3} gapX={15} gapY={16} fitContent />
      <TextButton name="line" text="弹幕" size={[210, 84]} click={$.onLine} />
      <TextButton name="barrage" text="全服公告" size={[210, 84]} click={$.onBarrage} />
      <TextButton name="enter" text="进场" size={[210, 84]} click={$.onEnter} />
      <TextButton name="picture" text="送玫瑰" color="green" size={[210, 84]} click={$.onGift} data="2001" />
      <TextButton
        name="animation"
        text="送火箭"
        color="green"
        size={[210, 84]}
        click={$.onGift}
        data="2006"
      />
      <TextButton name="video" text="送城堡" color="green" size={[210, 84]} click={$.onGift} data="2007" />
    </node>
  </Picture>,
);
