import { component, Component, SpriteFrame, type Label, type Sprite } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { PropAccess } from "client/Scripts/Service/Constant";
import { TreasureCurrencyType } from "client/Scripts/Service/Enums";
import type { TreasureChance } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { UIUtil } from "client/Scripts/Utils/UIUtil";

interface PropRecord {
  id: number;
  name: string;
  name_zh?: string;
  pic: string;
  access: PropAccess;
  price: number;
  /** Only a team's treasure box: what may be in it, and its large picture. */
  show?: TreasureChance[];
  topImage?: string;
}

/** The price's x in its button while a currency's icon shows. */
const BESIDE_ICON = 20;

const icons: { [access in PropAccess]?: string } = {
  [PropAccess.Coin]: "Texture/coin",
  [PropAccess.Diamond]: "Texture/diamond",
};

/** A prop or a team's treasure box in the store. */
@component("PropItem")
export class PropItem extends Component {
  title!: Label;
  picture!: Sprite;
  price!: Label;
  priceIcon!: Sprite;
  private prop: PropRecord | null = null;
  private readonly icon = new Latest(this);

  init(prop: PropRecord): void {
    this.prop = prop;
    this.title.text = prop.name_zh || prop.name;
    AssetUtil.setRemoteSpriteFrame(this.picture, prop.pic);
    this.node.active = true;
    this.showPrice(prop);
  }

  private async showPrice({ access, price }: PropRecord): Promise<void> {
    this.icon.drop();
    this.priceIcon.node.active = access !== PropAccess.Activity;
    this.price.node.x = this.priceIcon.node.active ? BESIDE_ICON : 0;
    if (access === PropAccess.Activity) this.price.text = "活动获得";
    else if (access === PropAccess.TEAMCOIN) this.price.text = String(price);
    const path = icons[access];
    if (!path) return;
    // The loader reports a failed icon itself; the button then keeps its look.
    const loading = AssetsHandler.loadAssets("Common", path, SpriteFrame, this.node).catch(() => null);
    const frame = await this.icon.of(loading);
    if (!frame || frame === GONE) return;
    this.priceIcon.frame = frame;
    this.price.text = String(price);
  }

  getPropId(): number | undefined {
    return this.prop?.id;
  }

  getPropAccess(): PropAccess | undefined {
    return this.prop?.access;
  }

  onShowPropDialog(): void {
    if (!this.prop) return;
    const { id, name, access, price, show, topImage } = this.prop;
    if (access !== PropAccess.TEAMCOIN) return UIUtil.getInstance().showPropDialog({ propId: id });
    const currencyType = TreasureCurrencyType.TEAMCOIN;
    uiManager.open(UI.TreasurePreview, {
      id,
      name,
      image: topImage,
      box_key_num: price,
      currencyType,
      show,
    });
  }
}
