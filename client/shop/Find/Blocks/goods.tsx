import {
  Button,
  Layout,
  wire,
  type Content,
  type Label,
  type Node,
  type NodeProps,
  type Sprite,
  type Wire,
} from "engine";
import { PictureButton, type Click } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { Price } from "../Scripts/Store/Price";
import { SubTabs } from "../Scripts/Store/SubTabs";

interface PriceButtonProps extends NodeProps {
  price?: Wire<Price | Price[]>;
  /** Without it a tap goes to what the button lies on. */
  click?: Click;
  data?: string;
  frame?: string;
  /** What it reads until the code says otherwise. */
  text?: string;
  icon?: string;
}

export function PriceButton({
  price,
  click,
  data,
  frame = "Common|Texture/button_orange",
  text,
  icon = "Common|Texture/diamond",
  size = [184, 64],
  ...node
}: PriceButtonProps): Content {
  const $ = wire(Price);
  const side = Math.round(size[1] * 0.58);
  return (
    <Picture name="price" frame={frame} sliced size={size} {...node}>
      <Price
        ref={price}
        icons={["Common|Texture/coin", "Common|Texture/diamond", "Common|Texture/team_coin"]}
      />
      {click && <Button click={click} data={data} />}
      <node name="line" y={size[1] * 0.04}>
        <Layout kind="row" gapX={6} fitContent />
        <Picture name="icon" frame={icon} size={[side, side]} sprite={$.icon} />
        <Text
          name="amount"
          text={text}
          label={$.label}
          bold
          color={0xffffff}
          edge={3}
          fontSize={Math.round(size[1] * 0.44)}
        />
      </node>
    </Picture>
  );
}

interface GoodsCardProps {
  name: string;
  click: Click;
  title: Wire<Label>;
  picture: Wire<Sprite>;
  pictureSide: number;
  /** Takes the place of the price where the goods are not sold. */
  obtain: Wire<Node>;
  obtainText: string;
  children: Content;
}

/** One of three in a line of the store. */
export function GoodsCard({
  name,
  click,
  title,
  picture,
  pictureSide,
  obtain,
  obtainText,
  children,
}: GoodsCardProps): Content {
  return (
    <PictureButton name={name} frame="Common|Texture/panel_white" sliced size={[220, 312]} click={click}>
      <Picture name="niche" frame="Find|Texture/Store/niche" sliced size={[196, 180]} y={54} />
      <Picture name="picture" size={[pictureSide, pictureSide]} y={54} sprite={picture} />
      <Text name="title" label={title} bold fontSize={27} size={[196, 36]} y={-56} />
      <Picture ref={obtain} name="obtain" frame="Common|Texture/row_cream" sliced size={[184, 56]} y={-108}>
        <Text text={obtainText} bold fontSize={26} color={0xd9731a} y={2} />
      </Picture>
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
  texts: [string, string];
  subTabs: Wire<SubTabs>;
  change: Click;
  children?: Content;
}): Content {
  const $ = wire(SubTabs);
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
