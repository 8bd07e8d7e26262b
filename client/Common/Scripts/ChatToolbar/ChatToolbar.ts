/*
 * Dresses the message and gift buttons in a game scene, opens the gift panel for the people
 * present, and shows a hint that goes away after `HINT_SECONDS`.
 */
import { component, Component, type Node, type Sprite } from "engine";
import { GameSceneAssetKey, GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UIUtil } from "client/Scripts/Utils/UIUtil";

const HINT_SECONDS = 3;

/** Chat, gifts and voice, in the lower corners of every place where a team or a table meets. */
@component("ChatToolbar")
export class ChatToolbar extends Component {
  giftBtnSprite!: Sprite;
  msgBtnSprite!: Sprite;
  hintNode!: Node;

  override start(): void {
    if (!AppContext.isGameScene) return;
    const { giftBtnSprite: gift, msgBtnSprite: message } = this;
    GameSceneUtil.dress(gift, GameSceneAssetKey.GiftBtn);
    GameSceneUtil.dress(message, GameSceneAssetKey.MsgBtn);
  }

  showGiftPanel(): void {
    const team = TeamStore.teamInfo.userArray.map(({ uid }) => uid);
    // At the table the gifts can go to its players, elsewhere to the team. Places without a uid
    // drop out.
    const uids = (AppContext.isGameScene ? AppContext.playerUids : team).filter(Boolean);
    UIUtil.getInstance().showGiftPanel(
      { uid: Account.getUid() },
      uids.map((uid) => ({ uid })),
    );
  }

  hide(): void {
    if (this.valid) this.node.active = false;
  }

  showTip(): void {
    this.hintNode.active = true;
    // A second call starts the three seconds anew; otherwise the first timer would hide the hint
    // too early.
    this.stopTimer(this.hideTip);
    this.after(HINT_SECONDS, this.hideTip);
  }

  hideTip(): void {
    this.hintNode.active = false;
  }
}
