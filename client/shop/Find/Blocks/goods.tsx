/*
 * Draws two pieces of the store: a goods card and a bar with two tabs. The card gets its title,
 * picture and price through the caller's wires, so it holds no state itself. The bar carries its
 * own SubTabs component, tied to the cursor and both labels; the caller reaches that component
 * through `subTabs` and hears of taps through `change`.
 */
import { Button, wire, type Content, type Label, type NodeProps, type Sprite, type Wire } from "engine";
import { PictureButton, type Click } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { PriceButton } from "client/Common/Blocks/price";
import { FAINT, Text } from "client/Common/Blocks/text";
import type { Price } from "client/Common/Scripts/Price";
import { SubTabs } from "../Scripts/Store/SubTabs";

interface GoodsCardProps {
  name: string;
  click: Click;
  title: Wire<Label>;
  picture: Wire<Sprite>;
  /**
   * Used for width and height alike. The niche behind is 180 high, so a larger side sticks out of
   * it.
   */
  pictureSide: number;
  price: Wire<Price>;
  /** What a tap on the price does, in place of `click`. */
  buy?: Click;
  obtainText: string;
  children?: Content;
}

/** One of three in a line of the store. */
export function GoodsCard({
  name,
  click,
  title,
  picture,
  pictureSide,
  price,
  buy,
  obtainText,
  children,
}: GoodsCardProps): Content {
  // Heights count up from the middle of the card: the niche spans -36 to 144, which leaves the
  // title its strip from -74 to -38. `children` come last and so lie over the rest.
  return (
    <PictureButton name={name} frame="Common|Texture/panel_white" sliced size={[220, 312]} click={click}>
      <Picture name="niche" frame="Find|Texture/Store/niche" sliced size={[196, 180]} y={54} />
      <Picture name="picture" size={[pictureSide, pictureSide]} y={54} sprite={picture} />
      <Text name="title" label={title} bold fontSize={27} size={[196, 36]} y={-56} />
      <PriceButton price={price} click={buy} obtainText={obtainText} y={-108} />
      {children}
    </PictureButton>
  );
}

/** `change` is called with the index. */
export function SubTabBar({
  texts,
  subTabs,
  change,
  children,
  ...node
}: NodeProps & {
  /**
   * Exactly two, because a tab's place is chosen by `index ? 100 : -100`; a third would land on
   * the second.
   */
  texts: [string, string];
  subTabs: Wire<SubTabs>;
  change: Click;
  children?: Content;
}): Content {
  const $ = wire(SubTabs);
  // The cursor starts at x -100, on the first tab. It comes before the tabs so that the texts stay
  // readable over it.
  return (
    <node name="subTabs" size={[684, 68]} {...node}>
      <SubTabs ref={subTabs} />
      <Picture name="groove" frame="Common|Texture/input" sliced size={[412, 68]} />
      <Picture
        ref={$.cursor}
        name="cursor"
        frame="Common|Texture/row_yellow"
        sliced
        size={[196, 54]}
        x={-100}
        y={-1}
      />
      {texts.map((text, index) => (
        <node name={`subTab${index}`} size={[200, 68]} x={index ? 100 : -100}>
          <Button click={change} data={`${index}`} />
          <Text ref={$.labels} text={text} bold fontSize={30} color={FAINT} />
        </node>
      ))}
      {children}
    </node>
  );
}
