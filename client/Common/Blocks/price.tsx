/*
 * Lays out a price that can be tapped. The caller's `price` reference receives the Price component
 * on the outer node, and the nodes below hand that component their icon, label and button, plus a
 * plate if there is an `obtainText`. The plate starts inactive, so the button is what shows first.
 */
import { Button, Layout, wire, type Content, type NodeProps, type Ref } from "engine";
import { Price } from "../Scripts/Price";
import type { Click } from "./buttons";
import { Picture } from "./picture";
import { ACCENT, Text } from "./text";

interface PriceButtonProps extends NodeProps {
  price?: Ref<Price>;
  /** Without it a tap goes to what the button lies on. */
  click?: Click;
  /**
   * Reaches the Button together with `click`; without `click` there is no Button and this is
   * ignored.
   */
  data?: string;
  frame?: string;
  /** What it reads until the code says otherwise. */
  text?: string;
  icon?: string;
  /** Stands in place of the button where activities give the goods. */
  obtainText?: string;
}

/** A price to tap: `this.price.show(goods)`. */
export function PriceButton({
  price,
  click,
  data,
  frame = "Common|Texture/button_orange",
  text,
  icon = "Common|Texture/diamond",
  obtainText,
  size = [184, 64],
  ...node
}: PriceButtonProps): Content {
  const $ = wire(Price);
  // Icon and letters follow the height: at 64 the icon is round(37.12) = 37 wide and the font
  // round(28.16) = 28, with 26 on the plate.
  const side = Math.round(size[1] * 0.58);
  const fontSize = Math.round(size[1] * 0.44);
  return (
    <node name="price" size={size} {...node}>
      <Price
        ref={price}
        icons={["Common|Texture/coin", "Common|Texture/diamond", "Common|Texture/team_coin"]}
      />
      <Picture ref={$.button} name="button" frame={frame} sliced size={size}>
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
            fontSize={fontSize}
          />
        </node>
      </Picture>
      {!!obtainText && (
        <Picture
          ref={$.plate}
          name="obtain"
          frame="Common|Texture/input"
          sliced
          size={[size[0], size[1] - 8]}
          active={false}
        >
          <Text text={obtainText} bold fontSize={fontSize - 2} color={ACCENT} y={2} />
        </Picture>
      )}
    </node>
  );
}
