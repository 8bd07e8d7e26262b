import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import { PropAccess } from "client/Scripts/Service/Constant";
import type { Goods } from "client/Scripts/Store/ConfigStore";

const currencies = [PropAccess.Coin, PropAccess.Diamond, PropAccess.TEAMCOIN];

/** A button that reads a price with its currency, or a word. What is not sold has a plain plate there, or nothing. */
@component("Price")
export class Price extends Component {
  button!: Node;
  icon!: Sprite;
  label!: Label;
  /** Says how to come by what activities give. */
  plate: Node | null = null;
  /** Coin, diamond, team coin. */
  icons: SpriteFrame[] = [];

  show({ access, price }: Pick<Goods, "access" | "price">): void {
    const icon = this.icons[currencies.indexOf(access)];
    this.write(String(price), icon);
    this.button.active = !!icon;
    if (this.plate) this.plate.active = access === PropAccess.Activity;
    this.node.active = !!icon || !!this.plate?.active;
  }

  write(text: string, icon?: SpriteFrame): void {
    this.node.active = this.button.active = true;
    if (this.plate) this.plate.active = false;
    this.label.text = text;
    this.icon.node.active = !!icon;
    if (icon) this.icon.frame = icon;
  }
}
