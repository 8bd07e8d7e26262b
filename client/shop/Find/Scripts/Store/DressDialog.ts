import { component, stage, systemEvents, type Label, type Node, type Prefab } from "engine";
import { showCardSkinPanel } from "client/Common/Scripts/Reward/cardSkinPanel";
import { SCENE_PREVIEW } from "client/Common/Scripts/Reward/rewardIcon";
import type { Price } from "client/Common/Scripts/Price";
import { GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { menuButtonBottom } from "client/Scripts/Component/menuButton";
import { Api } from "client/Scripts/Service/Api";
import { DressGainType, DressType, PropAccess } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore, type Goods } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { buyGoods } from "./buying";
import type { DressRow } from "./DressItem";
import { dressPreviews } from "./dressPreviews";

/** Design units by which the close button stands out of the dialog. */
const CLOSE_REACH = 20;

/** Shows a piece of dress. With `expire` it puts it on or takes it off; without, it sells it. */
@component("DressDialog")
export class DressDialog extends UIView<DressRow> {
  content!: Node;
  title!: Label;
  /** Lies behind `area`. */
  niche!: Node;
  area!: Node;
  avatarPrefab!: Prefab<AvatarComp>;
  /** For how long the player has it. */
  term!: Label;
  /** How to come by what is not sold. */
  obtain!: Label;
  button!: Price;

  override init({ id, in_use: inUse, expire }: DressRow): unknown {
    const [dress, type] = [ConfigStore.getDressConfig(id), ConfigStore.getDressTypeById(id)];
    if (!dress || type === null) return undefined;
    // Dress that has run out can neither be worn nor be taken off. One long timer would stand still while the phone sleeps.
    if (expire && expire > 0) this.every(1, () => expire * 1000 <= serverNow() && this.close());
    if (type === DressType.GameCard) {
      this.content.active = false;
      return showCardSkinPanel(this.node, {
        gameCardInfo: dress,
        expire,
        inUse,
        ToolBtnFun: () => this.onClickBtn(),
        onClose: () => this.close(),
      });
    }
    this.title.text = dress.name_zh || dress.name;
    if (type === DressType.Scene) this.makeRoom(SCENE_PREVIEW.height);
    if (expire) this.showOwned(expire, !!inUse);
    else this.showOffer(dress);
    return dressPreviews[type]?.(dress, this);
  }

  private showOwned(expire: number, inUse: boolean): void {
    this.term.text = expire === -1 ? "永久" : DateUtil.formatDate(expire, "YYYY-MM-DD HH:mm:ss到期");
    this.button.write(inUse ? "取消使用" : "使用");
  }

  private showOffer(dress: Goods): void {
    this.button.show(dress);
    if (dress.access === PropAccess.Activity)
      this.obtain.text = dress.copywriting_zh || dress.copywriting || dress.access_desc || "";
  }

  /** What stands above and below the preview moves apart. */
  private makeRoom(height: number): void {
    const growth = height - this.niche.height;
    this.content.height += growth;
    this.niche.active = false;
    for (const part of this.content.children)
      if (part !== this.area) part.y += (Math.sign(part.y) * growth) / 2;
    this.listen(stage.events, "resized", this.keepClear);
    this.keepClear();
  }

  /** The close button stays below the host's menu button. */
  private keepClear(): void {
    const room = stage.size.height / 2 - menuButtonBottom() - CLOSE_REACH;
    this.content.y = Math.min(0, room - this.content.height / 2);
  }

  onClickBtn(): Promise<void> {
    return this.route.params.expire ? this.operateDress() : this.gainDress(DressGainType.Buy);
  }

  /** Puts the piece on, or takes it off when it is worn. */
  @noRepeat()
  async operateDress(): Promise<void> {
    const { id, in_use: wasWorn } = this.route.params;
    if (!(await wear(id, !wasWorn)) || !(await withSpinner(Account.refreshBackpack()))) return;
    const type = ConfigStore.getDressTypeById(id)!;
    systemEvents.emit(CustomMessage.updateDressChange, type, wasWorn ? 0 : id);
    if (type === DressType.Scene) GameSceneUtil.load(Account.getUserCurScene());
    this.finish();
  }

  @noRepeat()
  async gainDress(way: DressGainType): Promise<void> {
    const dress = ConfigStore.getDressConfig(this.route.params.id);
    if (dress && (await buyGoods(dress, way)) && (await withSpinner(Account.refreshBackpack())))
      this.finish();
  }

  private finish(): void {
    systemEvents.emit(CustomMessage.UpdateStoreDress);
    systemEvents.emit(CustomMessage.UpdateBackpack, true);
    this.close();
  }
}

async function wear(id: number, isOn: boolean): Promise<boolean> {
  const isDone = () => Account.getUserDresses().some((one) => one.dress_id === id && !!one.in_use === isOn);
  if (!(await carriedOut(isOn ? Api.putOnDress(id) : Api.takeOffDress(id), { isDone }))) return false;
  uiManager.toast(isOn ? "已使用" : "已取消");
  return true;
}
