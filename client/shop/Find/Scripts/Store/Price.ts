import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import { PropAccess } from "client/Scripts/Service/Constant";
import type { Goods } from "client/Scripts/Store/ConfigStore";

const currencies = [PropAccess.Coin, PropAccess.Diamond, PropAccess.TEAMCOIN];

/** A button that reads a price with its currency, or a word. */
@component("Price")
export class Price extends Component {
  icon!: Sprite;
  label!: Label;
  /** Coin, diamond, team coin. */
  icons: SpriteFrame[] = [];

  /** Hides itself for what is not sold. */
  show({ access, price }: Pick<Goods, "access" | "price">): void {
    const icon = this.icons[currencies.indexOf(access)];
    this.write(String(price), icon);
    this.node.active = !!icon;
  }

  write(text: string, icon?: SpriteFrame): void {
    this.node.active = true;
    this.label.text = text;
    this.icon.node.active = !!icon;
    if (icon) this.icon.frame = icon;
  }
}
