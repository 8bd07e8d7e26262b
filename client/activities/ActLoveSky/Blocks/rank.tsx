/*
 * Draws a ranked pair of players in two shapes, a flat row for a list and a taller place on the
 * podium. Both carry an ActLoveSkyRankItem, wired to whatever field the caller passes, and two
 * ActLoveSkyPartner parts that gather in the item's partners list. The data is filled in by those
 * components.
 */
import { wire, type Content, type NodeProps, type Wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActLoveSkyPartner } from "../Scripts/ActLoveSkyPartner";
import { ROW_SIZE } from "../Scripts/ActLoveSkyRank";
import { ActLoveSkyRankItem } from "../Scripts/ActLoveSkyRankItem";
import { texture } from "./star";

const $ = wire(ActLoveSkyRankItem);
const partner = wire(ActLoveSkyPartner);
const medals = ["gold", "silver", "bronze"];

/**
 * Lets a caller wire one item to a single field, or several to a list.
 */
type Item = Wire<ActLoveSkyRankItem | ActLoveSkyRankItem[]>;

/**
 * Without an item the row gets no rank component of its own, so the caller has to see to the wired
 * parts.
 */
export function StarRow({
  item,
  width = ROW_SIZE.width,
  ground = "row",
}: {
  item?: Item;
  width?: number;
  ground?: string;
}): Content {
  // Most parts are placed from the left edge, so they keep their distance to it at any width. The
  // score's box ends 20 short of the right edge: at a width of 600 it is 204 wide around x 178 and
  // reaches 280 of 300.
  const left = -width / 2;
  return (
    <Picture name="rank" frame={`Common|Texture/${ground}`} sliced size={[width, ROW_SIZE.height]}>
      {item && <ActLoveSkyRankItem ref={item} />}
      <Text name="place" label={$.rank} title fontSize={34} size={[84, 50]} x={left + 52} y={2} />
      {[0, 1].map((side) => (
        <node name="partner">
          <ActLoveSkyPartner ref={$.partners} longest={5 - side} />
          <Avatar avatar={partner.avatarComp} size={74} x={left + 136 + side * 64} y={2} />
          <Text
            label={partner.nickname}
            bold
            fontSize={23}
            anchor={[0, 0.5]}
            x={left + 248}
            y={20 - side * 34}
          />
        </node>
      ))}
      <Text
        label={$.rankScore}
        bold
        fontSize={26}
        color={0x7c57c9}
        align="right"
        size={[width - 396, 40]}
        x={178}
        y={2}
      />
    </Picture>
  );
}

/**
 * Places count from 1 and must stay within the three medals: place 1 takes medals[0], gold. The
 * remaining props are spread last, so a caller can set the position and even override the size.
 * The avatars stand at x -42 and 42, with the names below each other.
 */
export function PodiumPlace({ item, place, ...node }: NodeProps & { item: Item; place: number }): Content {
  return (
    <Picture name={`place${place}`} frame={texture(`podium_${place}`)} sliced size={[226, 270]} {...node}>
      <ActLoveSkyRankItem ref={item} />
      <Picture frame={`Common|Texture/medal_${medals[place - 1]}`} size={[84, 84]} y={128} />
      <Text label={$.rank} title fontSize={30} y={132} />
      {[0, 1].map((side) => (
        <node name="partner">
          <ActLoveSkyPartner ref={$.partners} longest={5 - side} />
          <Avatar avatar={partner.avatarComp} size={88} x={side * 84 - 42} y={44} />
          <Text label={partner.nickname} bold fontSize={23} y={-22 - side * 30} />
        </node>
      ))}
      <Text label={$.rankScore} title fontSize={25} size={[196, 36]} y={-94} />
    </Picture>
  );
}
