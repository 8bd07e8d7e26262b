import { Widget, wire, type Content, type Label, type Node, type NodeProps, type Wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { EndsWithRows } from "client/Common/Scripts/EndsWithRows";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { APART, LoverCouple } from "../Scripts/LoverCouple";
import { LoverHome } from "../Scripts/LoverHome";
import { BANNER_HEIGHT } from "../Scripts/LoverTypeChoose";

export const BACKGROUND = "Lover|Texture/background";

/** A stage's size on the shortest screen, in design units. */
const STAGE: [number, number] = [750, 1334 - BANNER_HEIGHT];
/** How far a stage's sheet reaches over the banner, and below the stage, in design units. */
const [OVERLAP, FOOT] = [36, 40];

export const banners = {
  banners: ["Lover|Texture/banner_female", "Lover|Texture/banner_male", "Lover|Texture/banner_couple"],
} as const;

/** The nodes of a nest, over the whole screen. */
export function Nest(): Content {
  const [$, pair] = [wire(LoverHome), wire(LoverCouple)];
  return (
    <node name="nest" size={[750, 1334]}>
      <WidgetCanvas top={0} bottom={0} />
      <node name="header" size={[750, BANNER_HEIGHT]}>
        <Widget top={0} />
        <Picture
          name="banner"
          frame="Lover|Texture/banner_couple"
          size={[750, BANNER_HEIGHT]}
          sprite={$.banner}
        />
        <node name="couple" x={APART / 2} y={-24}>
          <LoverCouple ref={$.couple} />
          <Picture
            ref={pair.ringPlace}
            name="ringPlace"
            frame="Lover|Texture/ring_place"
            y={-6}
            active={false}
          />
          <node ref={pair.ring} name="ring" size={[112, 112]} />
          <Avatar name="owner" size={164} x={-APART} avatar={pair.owner} active={false} />
          <Avatar name="mate" size={164} x={APART} avatar={pair.mate} active={false} />
        </node>
      </node>
      <node ref={$.slot} name="slot" size={STAGE}>
        <Widget top={BANNER_HEIGHT} bottom={0} />
      </node>
    </node>
  );
}

interface StageProps {
  name: string;
  /** What its list takes at least, in design units: the sheet ends after the rows. Without a list it fills the slot. */
  leastRows?: number;
  children?: Content;
}

/** The root of a stage's prefab, with its sheet. */
export function Stage({ name, leastRows, children }: StageProps): Content {
  return (
    <node name={name} size={STAGE}>
      <Widget top={0} bottom={0} />
      {leastRows ? <EndsWithRows least={leastRows} /> : null}
      <Picture name="sheet" frame="Common|Texture/panel" sliced size={[766, STAGE[1]]}>
        <Widget top={-OVERLAP} bottom={-FOOT} />
      </Picture>
      {children}
    </node>
  );
}

/** An origin for its children, `top` below the stage's upper edge or `bottom` above its lower one. */
export function Line({ children, ...edge }: { top?: number; bottom?: number; children?: Content }): Content {
  return (
    <node name="line">
      <Widget {...edge} />
      {children}
    </node>
  );
}

export function Nothing({
  node,
  label,
  picture,
  text,
  children,
  ...place
}: NodeProps & {
  node: Wire<Node>;
  label: Wire<Label>;
  picture: string;
  text: string;
  children?: Content;
}): Content {
  return (
    <node ref={node} name="empty" active={false} {...place}>
      <Picture frame={picture} y={90} />
      <Text text={text} label={label} fontSize={30} color={FAINT} y={-20} />
      {children}
    </node>
  );
}
