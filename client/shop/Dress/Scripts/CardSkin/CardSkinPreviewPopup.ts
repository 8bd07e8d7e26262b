/*
 * Fills the dialog for one card skin and chooses what its main button says. There are three cases,
 * tried in order: a reward, a skin not owned, and an owned one. Presses of that button and of the
 * close button go to the opener's callbacks, so the opener decides what follows; only the film
 * preview is handled here.
 */
import { component, Component, readColor } from "engine";
import type { Label, Node, Sprite, SpriteFrame } from "engine";
import { PropAccess, TaskState } from "client/Scripts/Service/Constant";
import type { GameCardConfig } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { DateUtil } from "client/Scripts/Utils/DateUtil";

export interface CardSkinPreview {
  gameCardInfo: GameCardConfig;
  /** Only where the skin is a reward. */
  taskState?: TaskState;
  /** Of a skin that the player owns: seconds since the epoch, or -1 for good. */
  expire?: number;
  /**
   * Read only for an owned skin, that is, with `expire` set and no `taskState`.
   */
  inUse?: boolean;
  ToolBtnFun(): void;
  onClose(): void;
}

/** Shows one card skin in the store's dress dialog or in a reward preview. The opener handles its buttons. */
@component("CardSkinPreviewPopup")
export class CardSkinPreviewPopup extends Component {
  labName!: Label;
  frameNode!: Node;
  sprCard!: Sprite;
  labDesc!: Label;
  btnTool!: Node;
  iconPrice!: Sprite;
  labTool!: Label;
  coinSpriteFrame!: SpriteFrame;
  diamondSpriteFrame!: SpriteFrame;

  private params!: CardSkinPreview;

  init(params: CardSkinPreview): void {
    this.params = params;
    const { gameCardInfo, taskState, expire, inUse } = params;
    const { name, access_desc = "", extra = {} } = gameCardInfo;
    this.labName.text = name;
    this.labDesc.text = access_desc;
    // A skin without a readable colour keeps the one the frame already has.
    this.frameNode.color = readColor(extra.preview_frame_color ?? "") ?? this.frameNode.color;
    if (extra.big_pic) AssetUtil.setRemoteSpriteFrame(this.sprCard, extra.big_pic);

    // A reward is settled first, so its `expire` and `inUse` are ignored and no price is shown.
    if (taskState) this.labTool.text = taskState === TaskState.FINISHED ? "开心收下" : "我知道了";
    else if (!expire) this.showOffer(gameCardInfo);
    else {
      // The date takes the place of the access text. A skin owned for good, with -1, keeps that
      // text.
      if (expire !== -1) this.labDesc.text = DateUtil.formatDate(expire, "YYYY-MM-DD HH:mm:ss到期");
      this.labTool.text = inUse ? "取消使用" : "使用";
    }
  }

  @clickInterval(200)
  onTouchPreview(): void {
    // No size is passed on, so the film popup falls back to its own 594 by 930.
    const mp4Url = this.params.gameCardInfo.extra?.preview_mp4;
    if (mp4Url) uiManager.open(UI.CardSkinMp4Popup, { mp4Url });
    else uiManager.toast("预览失败");
  }

  onTouchTool(): void {
    this.params.ToolBtnFun();
  }

  onTouchClose(): void {
    this.params.onClose();
  }

  /** Skins are sold only for coins and diamonds. */
  private showOffer({ access, price }: GameCardConfig): void {
    // With any other access the whole button is hidden, so the frame and price set below go
    // unseen.
    const isSold = access === PropAccess.Coin || access === PropAccess.Diamond;
    this.btnTool.active = this.iconPrice.node.active = isSold;
    this.iconPrice.frame = access === PropAccess.Coin ? this.coinSpriteFrame : this.diamondSpriteFrame;
    this.labTool.text = String(price);
  }
}
