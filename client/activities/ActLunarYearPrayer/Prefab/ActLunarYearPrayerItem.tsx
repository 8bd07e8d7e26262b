/*
 * Lays out one floating wish: a highlight, two caps with a middle that stretches, the texts and
 * the avatar. The parts are wired to `ActLunerYearPrayerItem`, whose `setData` fills them and
 * widens the middle to suit the words.
 */
import { Button, prefab, wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { texture } from "../Blocks/choice";
import { ActLunerYearPrayerItem } from "../Scripts/ActLunerYearPrayerItem";
import { KINDS } from "../Scripts/records";

const $ = wire(ActLunerYearPrayerItem);
/** The caps reach so far under the middle, which leaves no seam. */
const OVERLAP = 4;
/**
 * With the origin at the left edge, a part that gets wider grows only to the right.
 */
const fromLeft = { anchor: [0, 0.5] } as const;
/**
 * Keeps the order of `KINDS`, since `setData` picks a frame by kind - 1.
 */
const pieces = (name: string) => KINDS.map((kind) => texture(`Wish/${name}_${kind}`));

/**
 * The middle comes after the caps and so covers their overlap. The narrowest wish is 76 + 2 + 176
 * = 254 wide, and its highlight 254 + 37 = 291, as in `setNodeSize`.
 */
export default prefab(
  ActLunerYearPrayerItem,
  { sprLeftList: pieces("left"), sprMidList: pieces("mid"), sprRightList: pieces("right") },
  <node name="wish" size={[254, 70]} {...fromLeft}>
    <Button transition="none" />
    <Picture
      ref={$.sprPreview}
      name="icon_preview"
      frame={texture("Wish/own")}
      sliced
      size={[291, 90]}
      {...fromLeft}
      x={-18}
    />
    <Picture name="left" sprite={$.sprLeft} size={[76 + OVERLAP, 70]} {...fromLeft} />
    <Picture name="right" sprite={$.sprRight} size={[176, 70]} anchor={[OVERLAP / 176, 0.5]} />
    <Picture name="mid" sprite={$.sprMid} size={[2, 70]} {...fromLeft} x={76} />
    <Text
      name="lab_nickname"
      label={$.labNickname}
      fontSize={20}
      color={0x8a4a3a}
      align="left"
      size={[110, 28]}
      {...fromLeft}
      x={76}
      y={17}
    />
    <Text name="lab_prayer" label={$.labPrayer} bold fontSize={26} {...fromLeft} x={76} y={-10} />
    <Avatar name="spr_avatar" avatar={$.avatarComp} size={60} click={null} x={36} />
  </node>,
);
