/*
 * Fills one store entry and opens the fitting details when it is tapped. `init` stores the record
 * and draws it; the getters and the tap handler read that record later. Before `init` the getters
 * give undefined and a tap does nothing.
 */
import { component, Component, type Label, type Sprite } from "engine";
import type { Price } from "client/Common/Scripts/Price";
import { PropAccess } from "client/Scripts/Service/Constant";
import { TreasureCurrencyType } from "client/Scripts/Service/Enums";
import type { TreasureChance } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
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

/** A prop or a team's treasure box in the store. */
@component("PropItem")
export class PropItem extends Component {
  title!: Label;
  picture!: Sprite;
  price!: Price;
  /**
   * Replaced as a whole by each `init`, so an item can be filled again with another prop.
   */
  private prop: PropRecord | null = null;

  init(prop: PropRecord): void {
    this.prop = prop;
    // `||` also passes over an empty translated name, which `??` would show.
    this.title.text = prop.name_zh || prop.name;
    AssetUtil.setRemoteSpriteFrame(this.picture, prop.pic);
    this.price.show(prop);
    this.node.active = true;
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
    // Ordinary props need just their id for the dialog. Those paid in team coins go on to the
    // preview, which is handed the picture, price and chances from the record.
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
